/*
 * Lists the learner's correct answers in a row that folds open, and plays the recording of the one
 * that is tapped. A single player serves all rows: the tapped recording becomes its source, and
 * the same value tells which row to highlight. Each tap is also tracked with its question and
 * lesson.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { ProduceVideoSummary } from '#/features/study-requests/video-summary';
import { useModelVoice } from '#/media/use-model-voice';
import { trackingData } from '#/services/tracking';
import { AppConfig } from '#/theme/app-config';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { snakeCaseContent } from '#/utils/texts';

import { ExpandableRow } from './ExpandableRow';

const { screen, gesture, widget_type } = AppConfig;

/** What the learner has said well. A tap lets them hear themselves. */
export function OwnAnswers({ summary }: { summary: ProduceVideoSummary }) {
  // A summary without data gives an empty list, which also supplies the type for `listen`.
  const answers = summary.summary_data?.true_sentence ?? [];
  const [isOpen, setOpen] = useState(false);
  // The address of the recording tapped last. It stays set after the playback, so it doesn't show
  // by itself that something is playing.
  const [heard, setHeard] = useState<string>();
  const { rate, play, player } = useModelVoice(heard);

  function listen({ question, user_correct_audio }: (typeof answers)[number]) {
    setHeard(user_correct_audio);
    play();
    trackingData({
      screen_name: screen.video_produce_summary,
      gesture: gesture.tap,
      widget_type: widget_type.button,
      widget_name: 'volume',
      parent_name: snakeCaseContent(summary.parent_name?.toLowerCase()),
      parent_id: summary.lesson_detail_id_to_re_study,
      content: question,
    });
  }

  // The player stands beside the folding row and not inside it, so folding the answers away
  // doesn't remove it.
  return (
    <>
      <ExpandableRow
        title="Xem lại câu trả lời của bạn"
        expanded={isOpen}
        onPressExpand={() => setOpen(!isOpen)}
        data={answers}
        renderRow={(answer) => {
          const { question = '', user_correct_audio } = answer;
          // Both conditions are needed: `heard` alone would keep the icon green after the
          // playback, and `rate` alone would color the icons of all rows. Rows that share a
          // recording light up together.
          const isHeard = rate !== undefined && heard === user_correct_audio;
          // An answer without a recording still shows its question, but has no icon and can't be
          // pressed, so `listen` runs only where there is something to play.
          return (
            <Pressable
              label={`Nghe lại: ${question}`}
              disabled={!user_correct_audio}
              style={styles.answer}
              onPress={() => listen(answer)}
            >
              {!!user_correct_audio && (
                <Icon
                  name="volume"
                  size={ratioW(22)}
                  color={isHeard ? CommonColors.jade_green : CommonColors.text8}
                />
              )}
              <Text size={15} style={styles.text}>
                {question}
              </Text>
            </Pressable>
          );
        }}
      />
      {player}
    </>
  );
}

const styles = StyleSheet.create({
  answer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    minHeight: ratioW(36),
  },
  text: { flex: 1 },
});
