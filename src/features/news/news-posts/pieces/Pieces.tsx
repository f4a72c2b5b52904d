/*
 * Turns the details of a post into elements, one piece after another in the order of the list. The
 * type of each piece selects its component, and also tells TypeScript which fields its data can
 * have. Pieces that can play also get the post's index and the setter, through which they take the
 * turn to play.
 */
import type { Id } from '#/utils/id';

import type { FeedPostDetail } from '../records';
import { ImageResize } from './ImageResize';
import { ItemAudio } from './ItemAudio';
import { ItemQuestion } from './ItemQuestion';
import { ItemVideo } from './ItemVideo';
import { ItemVideoYoutube } from './ItemVideoYoutube';
import { LinkButton, UpdateButton } from './PostButton';
import { TextSeeMoreComponent } from './TextSeeMoreComponent';

interface Props {
  details?: FeedPostDetail[];
  postId?: Id;
  index: number;
  setCurrentIndex: (index: number | null) => void;
}

/** The pieces of a post. They are a component of their own, so that a like doesn't render them again. */
export function Pieces({ details = [], postId, index, setCurrentIndex }: Props) {
  // `index` is that of the post, not of the piece, so the pieces of one post get their turn
  // together.
  const playing = { index, setCurrentPlayingIndex: setCurrentIndex };

  // `key` is the piece's place in `details`. A piece without data still renders its component,
  // with those props undefined. `playing` is spread last, so no field of the data can replace it.
  function pieceOf(piece: FeedPostDetail, key: number) {
    switch (piece.type) {
      case 'TEXT':
        return <TextSeeMoreComponent key={key} title={piece.data?.text} />;
      case 'IMAGE':
        return <ImageResize key={key} url={piece.data?.img_url} />;
      case 'REDIRECT_BUTTON':
        return <LinkButton key={key} {...piece.data} />;
      case 'UPDATE_BUTTON':
        return <UpdateButton key={key} {...piece.data} />;
      case 'SELECT_QUESTION':
        return <ItemQuestion key={key} data={piece.data} postId={postId} />;
      case 'AUDIO':
        return <ItemAudio key={key} {...piece.data} {...playing} />;
      case 'VIDEO':
        return <ItemVideo key={key} {...piece.data} {...playing} />;
      case 'YOUTUBE_VIDEO':
        return (
          <ItemVideoYoutube
            key={key}
            url={piece.data?.video_url}
            thumbnailUrl={piece.data?.img_url}
            {...playing}
          />
        );
      // A kind of piece that this version of the app doesn't know.
      default:
        return null;
    }
  }

  return details.map(pieceOf);
}
