import { trackingData } from '#/services/tracking';

import type { OnboardingChoice } from '../records';
import { TickList } from './TickList';

interface Props {
  data: readonly OnboardingChoice[];
  onNext?: (codes: string) => void;
}

const reportToggle = (isTicked: boolean) =>
  trackingData({
    screen_name: 'ask_situation',
    gesture: isTicked ? 'tap' : 'untap',
    widget_type: '*',
    widget_name: '*',
  });

/** A question for which the learner must pick exactly three answers. */
export const SelectDetailItem = ({ data, onNext }: Props) => (
  <TickList data={data} wanted={3} onToggle={reportToggle} onNext={onNext} />
);
