import { createAction } from '@reduxjs/toolkit';

/** The version of the shared sounds whose files are all on the device. */
export const downloadFileAudio = createAction<number | string>('DOWNLOAD_FILE');
