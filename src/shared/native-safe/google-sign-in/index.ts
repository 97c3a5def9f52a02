/*
 * Signs in through Google's native library and turns its outcomes, thrown or returned, into one
 * GoogleResult. The library is configured once, when this module loads and so before any call can
 * be made. Signing in checks the services first, and explain sorts whatever fails along the way.
 */
import { GoogleSignin, isErrorWithCode, statusCodes } from '@react-native-google-signin/google-signin';

import { appConfig } from '../app-config';
import type { GoogleResult, GoogleSignIn } from './types';

export type { GoogleUser } from './types';

const clients = appConfig.extra.googleOAuth as { webClientId?: string; iosClientId?: string } | undefined;

GoogleSignin.configure({ ...clients, offlineAccess: true });

const askForServices = () => GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });

function explain(error: unknown): GoogleResult {
  // Errors without a code of the library match no case below and end as "failed".
  const code = isErrorWithCode(error) ? error.code : null;
  if (code === statusCodes.SIGN_IN_CANCELLED) return { status: 'cancelled' };
  if (code === statusCodes.IN_PROGRESS) return { status: 'busy' };
  if (code === statusCodes.PLAY_SERVICES_NOT_AVAILABLE) return { status: 'unavailable' };
  return { status: 'failed', message: error instanceof Error ? error.message : String(error) };
}

export const googleSignIn: GoogleSignIn = {
  isAvailable: () => askForServices().catch(() => false),
  async signIn() {
    try {
      await askForServices();
      // Forgets the former account, so that the choice is shown again instead of being skipped.
      await GoogleSignin.signOut();
      const { type, data } = await GoogleSignin.signIn();
      // `data` holds a user only past this point.
      if (type === 'cancelled') return { status: 'cancelled' };
      return { status: 'done', user: { idToken: data.idToken, email: data.user.email } };
    } catch (error) {
      return explain(error);
    }
  },
};
