import type { DubbedLine } from '../logic/lines';
import { Pictures } from '../pictures';
import { RoundButton } from './RoundButton';
import type { StateRecord } from './state-record';

interface Props {
  stateRecord: StateRecord;
  script?: DubbedLine;
  onPress: () => void;
}

/** Plays the learner's last take of the line. Disabled until there is one. */
export const AudioUserButton = ({ stateRecord, script, onPress }: Props) => (
  <RoundButton
    label="Nghe giọng của bạn"
    picture={Pictures.head_phone2}
    isOpen={!!script?.audio && stateRecord === 'NORMAL'}
    onPress={onPress}
  />
);
