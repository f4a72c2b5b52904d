import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { responseInfoUser } from '#/features/account/accounts/store/actions';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { onboardingAnswerUsername } from '../store/actions';
import { QuestionFrame } from './QuestionFrame';
import { useStageQuestion } from './use-stage-question';

const LONGEST = 30;
const PLACEHOLDERS = 5;

/**
 * The field for the learner's name. The name is shown in large letters, which an almost invisible text input
 * covers.
 */
function NameBox({ name, onType }: { name: string; onType: (name: string) => void }) {
  const field = useRef<TextInput>(null);

  useEffect(() => {
    field.current?.focus();
    // Android keeps the field focused when the keyboard hides, so another tap wouldn't bring the keyboard
    // back.
    const listener = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    return () => listener.remove();
  }, []);

  return (
    <View style={styles.box}>
      {name
        ? name.split(' ').map((piece, index) => (
            <Text key={index} aria-hidden size={40} weight="bold" style={styles.piece}>
              {`${piece} `}
            </Text>
          ))
        : Array.from({ length: PLACEHOLDERS }, (_, index) => (
            <View key={index} style={styles.placeholder} />
          ))}
      <TextInput
        ref={field}
        aria-label="Tên của bạn"
        value={name}
        maxLength={LONGEST}
        autoCorrect={false}
        caretHidden
        style={styles.field}
        onChangeText={onType}
      />
    </View>
  );
}

/** Asks for the learner's name. This is the first question of the legacy onboarding. */
export default function NameInputScreen() {
  const dispatch = useDispatch();
  const { question, isLoading, isFailed, reload } = useStageQuestion('name', { isFresh: true });
  const [typed, setTyped] = useState('');
  const name = typed.trim();

  const goOn = () => {
    dispatch(onboardingAnswerUsername({ username: name }));
    dispatch(responseInfoUser({ name }));
    navigate(SCREEN_NAME.QUESTION_JOB);
  };

  return (
    <QuestionFrame
      title={question?.question}
      isLoading={isLoading && !question}
      isFailed={isFailed}
      onReload={reload}
    >
      <TapSurface style={styles.rest} onPress={Keyboard.dismiss}>
        <Image source={Images.img_lumora} style={styles.quibo} contentFit="contain" />
        <NameBox name={typed} onType={setTyped} />
      </TapSurface>
      <GlobalButton
        isLinear
        text="Tiếp Tục"
        disabled={!name}
        containerStyle={styles.button}
        onPress={goOn}
      />
    </QuestionFrame>
  );
}

const styles = StyleSheet.create({
  rest: { flex: 1, justifyContent: 'center', padding: ratioW(24) },
  // Shrinks when the keyboard is open.
  quibo: { flexShrink: 1, width: '100%', height: ratioW(160) },
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    minHeight: ratioH(96),
    marginTop: ratioH(24),
    alignItems: 'center',
    gap: ratioW(6),
  },
  piece: {
    maxWidth: '100%',
    lineHeight: ratioW(52),
    textAlign: 'center',
    color: CommonColors.jade_green,
  },
  placeholder: {
    width: ratioW(24),
    height: ratioW(4),
    borderRadius: ratioW(2),
    backgroundColor: CommonColors.B_W,
  },
  // Covers the whole box, so that a tap on the name focuses the input. The typed text is shown beneath. The
  // input isn't fully transparent, because iOS sends no taps to invisible views.
  field: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, opacity: 0.011 },
  button: { alignSelf: 'center' },
});
