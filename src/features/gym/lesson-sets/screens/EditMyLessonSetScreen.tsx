/*
 * Lays out a header, a note about an empty list, and a field with a button beside it, all inside
 * `KeyboardRoom`. The typed text is held in the screen's own state, where it controls the field
 * and decides whether the button is enabled. The header's cross is the way out, and the title
 * comes from the route's parameters.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { useLeaveOnce } from '#/hooks/leave-once';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import type { ParamsOf } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { EmptyNote } from '../components/EmptyNote';
import { SetHeader } from '../components/SetHeader';

/** What the two buttons should do hasn't been decided yet. */
const doNothing = () => {};

/** An alternative design for the editor of a lesson set. No other screen leads here. */
function EditMyLessonSetScreen({ data }: NonNullable<ParamsOf<'EDIT_MY_LESSON_SET_SCREEN'>>) {
  // Any character enables the button, even a space, since the text isn't trimmed here as it is in
  // `PhraseInput`.
  const [text, setText] = useState('');
  const leave = useLeaveOnce(leaveScreen);
  // Keeps the field and its button above the system's bar at the bottom of the display.
  const { paddingBottom } = useSafeAreaPadding();

  // Both `data` and its `title` may be missing, so the title is read with `?.` and the header then
  // gets `undefined`.
  return (
    <KeyboardRoom style={[styles.screen, { paddingBottom }]}>
      <SetHeader
        icon="x"
        title={data?.title}
        onLeave={leave}
        action={{ text: 'Xong', onPress: doNothing }}
      />
      <View style={styles.body}>
        <EmptyNote style={styles.empty} text="Chưa có cụm từ nào trong chủ đề học này" />
      </View>
      <View style={styles.footer}>
        <TextInput
          placeholder="Thêm cụm từ mới"
          placeholderTextColor={CommonColors.B_W}
          accessibilityLabel="Thêm cụm từ mới"
          allowFontScaling={false}
          underlineColorAndroid="transparent"
          value={text}
          onChangeText={setText}
          style={styles.field}
        />
        <GlobalButton
          isLinear
          text="Thêm"
          disabled={!text}
          bgDisable={CommonColors.white1}
          disabledColor={CommonColors.gray11}
          containerStyle={styles.button}
          onPress={doNothing}
        />
      </View>
    </KeyboardRoom>
  );
}

/**
 * No required parameters are listed, unlike for the other editor, because the screen also renders
 * without `data`.
 */
export default screen('EDIT_MY_LESSON_SET_SCREEN', EditMyLessonSetScreen);

/**
 * Shared by the field and the button so that they line up. It has to stand above `styles`, which
 * reads it as soon as the module loads.
 */
const HEIGHT = ratioW(48);

/**
 * Half of `HEIGHT` as the radius gives the field fully round ends: a height of 48 has a radius of
 * 24. The button's width is fixed and the field takes the rest; `minWidth: 0` lets the field
 * shrink instead of pushing the button out of the row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'rgba(255, 255, 255, 0.95)' },
  body: { flex: 1, overflow: 'hidden' },
  // A share of the height, so that the note moves up and stays visible when the keyboard opens.
  empty: { top: '30%' },
  footer: { flexDirection: 'row', gap: ratioW(12), padding: ratioW(16) },
  field: {
    ...Fonts.BeVietnamProRegular,
    flex: 1,
    minWidth: 0,
    minHeight: HEIGHT,
    paddingHorizontal: ratioW(20),
    borderWidth: 1,
    borderRadius: HEIGHT / 2,
    borderColor: CommonColors.borderInput,
    fontSize: 16,
    color: CommonColors.text1,
  },
  button: { width: ratioW(96), height: HEIGHT, opacity: 1 },
});
