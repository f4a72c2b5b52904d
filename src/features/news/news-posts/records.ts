import type { Id } from '#/utils/id';

/** The kinds of pieces that a post can have, and what each of them contains. */
interface Pieces {
  IMAGE: { img_url?: string };
  TEXT: { text?: string };
  REDIRECT_BUTTON: { btn_text?: string; btn_url?: string; is_open_webview?: boolean };
  /** A button that opens the app's page in the store. */
  UPDATE_BUTTON: { btn_text?: string };
  SELECT_QUESTION: { question?: string; answers?: PostAnswer[] };
  AUDIO: { background_image?: string; audio_url?: string; description?: string };
  VIDEO: { video_url?: string; img_url?: string };
  YOUTUBE_VIDEO: { video_url?: string; img_url?: string };
}
type PieceType = keyof Pieces;
export type PieceData<Type extends PieceType> = Pieces[Type];

interface PostAnswer {
  text?: string;
  is_true_answer?: boolean;
  /** "CHOOSEN" for the answer that the learner has given before. */
  status?: 'CHOOSEN' | (string & {});
}

export type FeedPostDetail = {
  [Type in PieceType]: { type: Type; data?: Pieces[Type] };
}[PieceType];

export interface FeedPost {
  post_id: Id;
  owner_name?: string;
  owner_avatar?: string;
  created_at?: string;
  is_favorite?: boolean;
  favorite_counts?: number;
  details?: FeedPostDetail[];
}
