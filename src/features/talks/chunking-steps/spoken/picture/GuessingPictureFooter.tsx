import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { micDefaultHeight } from '#/media/mic-bars/MicLottie';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { ButtonSuggestChunking } from '../buttons/ButtonSuggestChunking';
import { MicComponentComplete } from '../buttons/MicComponentComplete';

interface Props {
  /** Shows the way on instead of the record button. */
  isFinished: boolean;
  onNext: () => void;
  handleSuggest: () => void;
  onRecordFinish: (uri: string) => void;
}

const track = (widget: string) => trackPress('guessing_image', `guessing_image_${widget}`);

export function GuessingPictureFooter({
  isFinished,
  onNext,
  handleSuggest,
  onRecordFinish,
}: Props) {
  const { bottom } = useSafeAreaInsets();
  const place = [styles.bar, { paddingBottom: ratioW(48) + bottom }];

  if (isFinished) {
    return (
      <View style={place}>
        <Pressable
          style={styles.next}
          onPress={() => {
            track('continue');
            onNext();
          }}
        >
          <Text size={14} weight="semibold" style={styles.nextText}>
            Tiếp tục
          </Text>
          <Icon name="right" size={ratioW(20)} color={CommonColors.text6} />
        </Pressable>
      </View>
    );
  }
  return (
    <View style={place}>
      <View style={styles.hint}>
        <ButtonSuggestChunking
          isSuggested
          onPress={() => {
            track('suggest');
            handleSuggest();
          }}
        />
      </View>
      <MicComponentComplete onRecordFinish={onRecordFinish} onMicPressCustom={() => track('mic')} />
    </View>
  );
}

const PADDING = ratioW(8);

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    paddingTop: PADDING,
    backgroundColor: CommonColors.white,
  },
  hint: {
    position: 'absolute',
    top: PADDING,
    left: ratioW(16),
    height: micDefaultHeight,
    justifyContent: 'center',
  },
  next: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: ratioW(4),
    height: ratioW(48),
    marginVertical: (micDefaultHeight - ratioW(48)) / 2,
    paddingLeft: ratioW(20),
    paddingRight: ratioW(12),
    borderTopLeftRadius: ratioW(24),
    borderBottomLeftRadius: ratioW(24),
    backgroundColor: CommonColors.white4,
  },
  nextText: { color: CommonColors.text6 },
});
