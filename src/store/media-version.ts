import { createAction } from '@reduxjs/toolkit';

/** Stores the version of the sounds that lessons share, once all their files are on the device. */
export const downloadFileAudio = createAction<number | string>('DOWNLOAD_FILE');
