import { ChatBubble } from '#/components/chat/ChatBubble';

import type { ConversationResult } from '../conversation';
import type { Talk } from '../logic/talk';
import { BadWords } from './BadWords';
import { Accent, TalkRow, TalkText } from './TalkRow';
import { VideoCard } from './VideoCard';
import { WordCard } from './WordCard';

type Props = Pick<Talk, 'summary' | 'isMainAnswer' | 'badWords' | 'suggestion' | 'isVideoShown'> & {
  onPractised: () => void;
};

/** What follows a finished talk: a summary if the server has sent one, otherwise words to practise. */
export function EndCards({
  summary,
  isMainAnswer,
  badWords,
  suggestion,
  isVideoShown,
  onPractised,
}: Props) {
  if (summary) return <Summary {...summary} />;
  return (
    <>
      {!isMainAnswer && badWords.length > 0 && <BadWords words={badWords} />}
      {typeof suggestion?.score === 'number' && (
        <WordCard {...suggestion} score={suggestion.score} />
      )}
      {isVideoShown && <VideoCard item={suggestion?.practice_data} onPractised={onPractised} />}
    </>
  );
}

const Summary = ({
  number_of_true_sentence: right = 0,
  number_of_total_sentence: total = 0,
  pronounce_score,
}: ConversationResult) => (
  <>
    <TalkRow side="tutor">
      <ChatBubble side="tutor">
        <TalkText>
          Trả lời đúng <Accent>{`${right}/${total}`}</Accent> câu
        </TalkText>
      </ChatBubble>
    </TalkRow>
    {!!pronounce_score && (
      <TalkRow side="tutor">
        <ChatBubble side="tutor">
          <TalkText>
            Điểm phát âm đạt <Accent>{`${Math.round(pronounce_score * 100)}%`}</Accent>
          </TalkText>
        </ChatBubble>
      </TalkRow>
    )}
  </>
);
