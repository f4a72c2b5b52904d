import Constants from 'expo-constants';

import { pageOrigin } from '#/platform/start-up/page-origin';

import defaults from './setting-defaults.json';

export type SettingName = keyof typeof defaults;

const built: Partial<Record<SettingName, string>> = Constants.expoConfig?.extra ?? {};

/** An address to which the app adds paths, without the slash that it may end with. */
const rootAt = (name: SettingName) => built[name]?.replace(/\/+$/, '');

const API_URL = rootAt('API_URL') || pageOrigin();

/** The settings of this build. `.env.example` says what each is for. */
export const settings: Readonly<Record<SettingName, string>> = {
  ...defaults,
  ...built,
  API_URL,
  API_PRONOUNCE: rootAt('API_PRONOUNCE') || pageOrigin(),
  DOMAIN_SOCKET: rootAt('DOMAIN_SOCKET') || API_URL.replace(/^http/, 'ws'),
  TRANSLATE_URL: built.TRANSLATE_URL || `${API_URL}/translate`,
  TRANSLATE_PHRASE_URL: built.TRANSLATE_PHRASE_URL || `${API_URL}/translate/phrase`,
  SPEECH_SYNTHESIS_URL: rootAt('SPEECH_SYNTHESIS_URL') || API_URL,
  VIDEO_PLAYER_URL: rootAt('VIDEO_PLAYER_URL') || `${API_URL}/player`,
  CONGRATULATION_SOUND_URL: built.CONGRATULATION_SOUND_URL || `${API_URL}/media/congratulation.mp3`,
  WORLD_SCENE_URL: built.WORLD_SCENE_URL || `${API_URL}/media/figures/map-town.json`,
  QUEST_MARKER_URL: built.QUEST_MARKER_URL || `${API_URL}/media/figures/quest-marker.json`,
  MEETING_URL: rootAt('MEETING_URL') || API_URL,
  SUPPORT_LINK: built.SUPPORT_LINK || `${API_URL}/support`,
  PRIVACY_POLICY_LINK: built.PRIVACY_POLICY_LINK || `${API_URL}/privacy`,
  TERMS_OF_USE_LINK: built.TERMS_OF_USE_LINK || `${API_URL}/terms`,
  COMPANY_INFO_LINK: built.COMPANY_INFO_LINK || `${API_URL}/company`,
  DOWNLOAD_LINK: built.DOWNLOAD_LINK || API_URL,
};

/** Whether this build contains the debug tools. */
export const isDebugBuild = settings.ENV === 'development' || settings.ENV === 'staging';
