import { DescriptionBox } from '#/features/feedback/reports-and-surveys/sheet/DescriptionBox';
import { trackingData } from '#/services/tracking';
import { ratioW } from '#/theme/scale';

interface Props {
  answer?: string;
  onAnswer: (text: string) => void;
}

/** The box in which the learner writes what could be better. */
export function FeedBackBox({ answer = '', onAnswer }: Props) {
  function change(text: string) {
    onAnswer(text);
    if (!text) return;
    trackingData({
      screen_name: 'feedback_other',
      gesture: 'type',
      widget_type: 'text_box',
      widget_name: 'textbox',
    });
  }

  return (
    <DescriptionBox
      placeholder="Góp ý tại đây nhé"
      height={ratioW(180)}
      maxLength={500}
      value={answer}
      onChangeText={change}
    />
  );
}
