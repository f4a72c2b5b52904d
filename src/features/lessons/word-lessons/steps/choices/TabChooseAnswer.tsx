import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalHighLightText } from '#/components/steps/GlobalHighLightText';
import { Instruction } from '#/components/steps/Instruction';
import type { VideoViewHandle } from '#/media/players/LessonVideoView';
import { useClip } from '#/media/use-clip';
import { trackingError } from '#/services/tracking';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';
import { isVideo } from '#/utils/file-names';

import type { StepProps } from '../../exercise';
import { QuestionPlaceholder } from '../QuestionPlaceholder';
import { StepMedia } from '../StepMedia';
import { wordCards, type Card } from './cards';
import { ChooseOneOfFour } from './ChooseOneOfFour';

export type TabChooseAnswerProps = StepProps<'isLoading' | 'numberCorrect' | 'totalCorrect'> & {
  /** The cards to show instead of the four words in `data`. */
  cards?: readonly Card[];
};

const MEDIA_HEIGHT = (CommonSize.srcWidth * 10) / 16;

/** Introduces a new English word inside a Vietnamese sentence. The learner guesses its meaning. */
export function TabChooseAnswer({ data, cards, ...step }: TabChooseAnswerProps) {
  const word = useClip(data?.audio);
  const link = data?.thumbnail;
  const isClip = isVideo(link);
  const video = useRef<VideoViewHandle>(null);

  function sayWord() {
    video.current?.handleChangePause(true);
    word.playByItself();
  }

  return (
    <ChooseOneOfFour
      {...step}
      cards={cards ?? wordCards(data, { isTitleVN: true })}
      isReverseTitle
      onDecided={sayWord}
    >
      <StepMedia
        uri={link}
        isVideo={isClip}
        video={video}
        height={MEDIA_HEIGHT}
        isLoading={step.isLoading}
        onError={() =>
          trackingError({ error_type: isClip ? 'play_video_fail' : 'play_image_fail', link })
        }
      />
      {step.isLoading ? (
        <QuestionPlaceholder />
      ) : (
        <View style={styles.question}>
          {!!data?.description && <Instruction text={data.description} />}
          <GlobalHighLightText
            content={data?.sentence}
            lightWords={data?.word}
            style={styles.sentence}
          />
        </View>
      )}
    </ChooseOneOfFour>
  );
}

const styles = StyleSheet.create({
  question: { paddingTop: ratioH(28), gap: ratioH(10) },
  sentence: { paddingHorizontal: ratioW(24), lineHeight: ratioW(32), textAlign: 'center' },
});
