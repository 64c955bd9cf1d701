using Platform.SignIn;

namespace Core.Auth;

/// <summary>Signs in without asking the player for anything, with some patience for the service.</summary>
public class FirebaseAnonymousAuthenticator : IFirebaseAuthenticator
{
    private const int Tries = 4;

    public async Task<SignInAccount> AuthenticateUserAsync()
    {
        for (int tries = 1; ; tries++)
        {
            try
            {
                return await PlatformWork.Run("sign-in: anonymous", SignIn.Service.SignInAnonymouslyAsync);
            }
            catch (Exception) when (tries < Tries)
            {
                await Clock.Delay(500);
            }
            catch
            {
                await Clock.Delay(500);
                throw;
            }
        }
    }
}
