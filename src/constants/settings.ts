import Constants from 'expo-constants';

import { pageOrigin } from '#/platform/page-origin';

import defaults from './setting-defaults.json';

export type SettingName = keyof typeof defaults;

const built: Partial<Record<SettingName, string>> = Constants.expoConfig?.extra ?? {};

/** The settings of this build. `.env.example` says what each is for. */
export const settings: Readonly<Record<SettingName, string>> = {
  ...defaults,
  ...built,
  API_URL: built.API_URL || pageOrigin(),
  API_PRONOUNCE: built.API_PRONOUNCE || pageOrigin(),
};

/** Development and staging builds carry the debug tools. */
export const isDebugBuild = settings.ENV === 'development' || settings.ENV === 'staging';
