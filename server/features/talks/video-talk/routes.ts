import type { Routes } from '../../../core/routes';
import { filmedTalkSummary } from './filmed-talk';

/** The summary of a filmed talk. The talk itself uses the routes of the free talks. */
export const videoTalk: Routes = {
  'GET /kivo/api/v1/communicate/video_produce_summary': filmedTalkSummary,
};
