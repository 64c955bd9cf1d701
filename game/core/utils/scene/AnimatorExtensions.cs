/*
 * Looks a parameter up by its exact name, scanning the animator's list.
 */
namespace Extensions;

public static class AnimatorExtensions
{
    public static bool HasParameter(this Animator animator, string parameterName) =>
        animator.Parameters.Any(parameter => parameter.Name == parameterName);
}
