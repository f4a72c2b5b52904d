import { StyleSheet, View } from 'react-native';

import { canSeek } from '#/media/players/GlobalVideoComponent/seeking';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import { RoundButton } from './RoundButton';
import type { StateRecord } from './state-record';

interface Props {
  stateRecord: StateRecord;
  onPress: () => void;
}

/** Plays the line again. An old phone, which can't rewind the film, shows only an empty space instead. */
export const RepeatButton = ({ stateRecord, onPress }: Props) =>
  canSeek ? (
    <RoundButton
      label="Nghe lại câu"
      picture={Pictures.repeat}
      isOpen={stateRecord === 'NORMAL'}
      onPress={onPress}
    />
  ) : (
    <View style={styles.place} />
  );

const styles = StyleSheet.create({ place: { width: ratioW(48) } });
