import type { Routes } from '../../../core/routes';
import { filmedTalkSummary } from './filmed-talk';

/** The talk itself goes by the interfaces of the free talks. */
export const videoTalk: Routes = {
  'GET /kivo/api/v1/communicate/video_produce_summary': filmedTalkSummary,
};
