/*
 * Holds the font, the colors and the time format that the list and the details of a log share.
 */
import { Platform } from 'react-native';

import { CommonColors } from '#/theme/colors';

import type { Tone } from '../logic/log-rows';

export const CODE_FONT = Platform.OS === 'ios' ? 'Menlo' : 'monospace';

export const TONES: Record<Tone, string> = {
  good: CommonColors.green4,
  bad: CommonColors.red11,
  plain: CommonColors.text3,
};

const TAGS: Record<string, string> = {
  GET: CommonColors.blue2,
  POST: CommonColors.jade_green5,
  PUT: CommonColors.orange3,
  DELETE: CommonColors.red5,
};

/**
 * Tags without a color of their own, such as PATCH or the name of a service, share one.
 */
export const colorOfTag = (tag: string) => TAGS[tag] ?? CommonColors.peri8;

/**
 * Cuts `14:05:09 GMT+0700` down to `14:05:09`, in the device's local time.
 */
export const clock = (time: number) => new Date(time).toTimeString().slice(0, 8);
