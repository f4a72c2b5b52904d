/*
 * Picks one of two fixed colour pairs, depending on whether a recording is running.
 */
import { CommonColors } from '#/theme/colors';

const IDLE = [CommonColors.jade_green, CommonColors.jade_green1] as const;
const RECORDING = [CommonColors.orange11, CommonColors.orange10] as const;

export const micColors = (isRecording: boolean) => (isRecording ? RECORDING : IDLE);
