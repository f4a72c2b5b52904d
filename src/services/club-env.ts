import type { TextStyle } from 'react-native';

type Font = Pick<TextStyle, 'fontFamily'>;

/** Added when the club opens: the learner's id and the app's version. */
interface ClubLaunch {
  id?: number;
  app_v?: string;
}

export interface ClubEnvOptions {
  customFonts?: { semiBold: Font; bold: Font; medium: Font; regular: Font };
  globalVariant?: { accessToken?: string; API_URL?: string } & ClubLaunch;
  /** Called when a guest tries something that needs an account. */
  onShowPopupRegister?: () => void;
  /** Called when the room list opens, so that the app can show a campaign. */
  onShowPopupUpdate?: () => void;
  /** Called when a problem report from a club room has been sent. */
  onShowPopupReport?: () => void;
  onGetCurrentScreen?: () => string | undefined;
}

/** What the speaking club knows about the app and the learner. */
export const clubEnv: ClubEnvOptions = {};

/**
 * Updates what the club knows. Values that aren't given stay as they were, except for the access token:
 * without a new one, the old one is removed.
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
