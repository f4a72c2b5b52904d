import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { trackingData } from '#/services/tracking';
import { AppConfig } from '#/theme/app-config';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { snakeCaseContent } from '#/utils/texts';

import { ExpandableRow } from './ExpandableRow';
import type { ProduceVideoSummary } from './requests';

const { screen, gesture, widget_type } = AppConfig;

interface Props {
  summary: ProduceVideoSummary;
  /** The text that is playing: one of the answers, or a word from the rest of the summary. */
  spoken?: string;
  say: (answer: string, recording?: string) => void;
}

/** The learner's right answers. Pressing one plays its recording. */
export function OwnAnswers({ summary, spoken, say }: Props) {
  const answers = summary.summary_data?.true_sentence ?? [];
  const [isOpen, setOpen] = useState(false);

  function listen({ question = '', user_correct_audio }: (typeof answers)[number]) {
    say(question, user_correct_audio);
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

  return (
    <ExpandableRow
      title="Xem lại câu trả lời của bạn"
      expanded={isOpen}
      onPressExpand={() => setOpen(!isOpen)}
      data={answers}
      renderRow={(answer) => {
        const { question = '', user_correct_audio } = answer;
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
                color={question === spoken ? CommonColors.jade_green : CommonColors.text8}
              />
            )}
            <Text size={15} style={styles.text}>
              {question}
            </Text>
          </Pressable>
        );
      }}
    />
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
