import { useRef, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { SUBS } from '#/constants/media';
import { LookupText } from '#/features/films/videos/lookup/LookupText';
import {
  YellowInfoToast,
  type YellowInfoToastHandle,
} from '#/features/films/videos/YellowInfoToast';
import { Sub } from '#/media/subtitle-cards/Sub';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

interface Props extends ComponentProps<typeof Sub> {
  /** Of the film. */
  isPaused: boolean;
}

/** Milliseconds. */
const NOTICE = 3000;
/** A text with more letters than these is smaller, so that its card holds it. */
const ROOM = 70;

const large = (text = '') => [styles.line, text.length > ROOM && styles.long];

/** A film's lines in two languages, each English word with its meaning. */
export function SubtitleCards({ isPaused, ...film }: Props) {
  const { typeSub, videoRef } = film;
  const toast = useRef<YellowInfoToastHandle>(null);
  const isHeld = useRef(false);

  /** The film stands while a word is looked up, and goes on if it was playing. */
  function changePause(isLookingUp: boolean) {
    if (isLookingUp ? isPaused : !isHeld.current) return;
    isHeld.current = isLookingUp;
    videoRef.current?.changePause(isLookingUp);
  }

  return (
    <View>
      <Sub
        {...film}
        height={typeSub === SUBS.ALL ? ratioW(237) : ratioW(149)}
        renderLine={({ script_en, script_vi }) => (
          <>
            {typeSub !== SUBS.VIE && (
              <LookupText
                alignTextCenter
                singleTextStyle={large(script_en)}
                changePause={changePause}
                onError={(message) => toast.current?.show(message, NOTICE)}
              >
                {script_en}
              </LookupText>
            )}
            {(typeSub === SUBS.VIE || typeSub === SUBS.ALL) && (
              <Text style={typeSub === SUBS.VIE ? large(script_vi) : styles.meaning}>
                {script_vi}
              </Text>
            )}
          </>
        )}
      />
      <YellowInfoToast ref={toast} offset={0} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    ...Fonts.BeVietnamProMedium,
    fontSize: ratioW(24),
    textAlign: 'center',
    color: CommonColors.text1,
  },
  long: { fontSize: ratioW(18) },
  meaning: { fontSize: ratioW(16), textAlign: 'center', color: CommonColors.gray8 },
});
