import type { TextStyle } from 'react-native';

type Font = Pick<TextStyle, 'fontFamily'>;

/** What the club adds when it opens: who has come, and the app's version. */
interface ClubLaunch {
  id?: number;
  app_v?: string;
}

export interface ClubEnvOptions {
  customFonts?: { semiBold: Font; bold: Font; medium: Font; regular: Font };
  globalVariant?: { accessToken?: string; API_URL?: string } & ClubLaunch;
  /** A guest has tried what needs an account. */
  onShowPopupRegister?: () => void;
  /** The room list has opened. */
  onShowPopupUpdate?: () => void;
  /** A problem report has been sent. */
  onShowPopupReport?: () => void;
  onGetCurrentScreen?: () => string | undefined;
}

/** What the club knows of the app around it. The club reads it, the app writes it. */
export const clubEnv: ClubEnvOptions = {};

/**
 * Hands the club its surroundings. The token is always taken as given, so that an absent one clears
 * it; everything else stays as it was unless it is given.
 */
export function handleInitEnv({ globalVariant, ...options }: ClubEnvOptions) {
  for (const [name, value] of Object.entries(options)) {
    if (value) Object.assign(clubEnv, { [name]: value });
  }
  clubEnv.globalVariant = {
    ...clubEnv.globalVariant,
    API_URL: globalVariant?.API_URL || clubEnv.globalVariant?.API_URL,
    accessToken: globalVariant?.accessToken,
  };
}

export const completeClubEnv = (launch: ClubLaunch) => {
  clubEnv.globalVariant = { ...clubEnv.globalVariant, ...launch };
};
