/*
 * Shows an editor for one lesson set: a list of phrases that can be heard or removed, above a
 * field that adds new ones. `usePhraseList` starts from the phrases in the route's parameters and
 * supplies the current list, while the typed text is held here. The header's back button, its done
 * button and the system's back press go through one `leave` function, which picks the next screen
 * by whether phrases are left and whether the set is new.
 */
import { useRef, useState } from 'react';
import { FlatList, Keyboard, StyleSheet, View, type TextInput } from 'react-native';

import { useFirstField } from '#/components/first-field';
import { Icon } from '#/components/graphics/Icon';
import { modalRemoveRef } from '#/components/overlay-refs';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { useBackPress } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { popTo, replace, type ParamsOf } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { EmptyNote } from '../components/EmptyNote';
import { Line } from '../components/Line';
import { PhraseText } from '../components/PhraseText';
import { SetHeader } from '../components/SetHeader';
import type { Phrase } from '../records';
import { usePhraseVoice } from '../use-phrase-voice';
import { PhraseInput } from './PhraseInput';
import { usePhraseList } from './use-phrase-list';

/**
 * The route's type allows for missing parameters, but the component needs them, so `undefined` is
 * taken out here.
 */
type Params = NonNullable<ParamsOf<'ADD_ITEM_TOPIC_SCREEN'>>;

/** The learner adds phrases to a lesson set, or removes them. Each change is saved at once. */
function AddItemTopicScreen({ data: { name, bucket_id, listDataContent }, isNew }: Params) {
  // Shared by `useFirstField` and `submit`, which puts the focus back after a phrase has been
  // added.
  const field = useRef<TextInput>(null);
  const [text, setText] = useState('');
  const { phrases, isBusy, add, remove } = usePhraseList(bucket_id, listDataContent);
  const voice = usePhraseVoice();
  const { paddingBottom } = useSafeAreaPadding();
  useFirstField(field);

  // `isDone` is true only for the done button. With no phrases left, either way out leads to the
  // list of sets. With phrases, the done button opens the set's screen if the set is new, and
  // otherwise the learner returns to the screen before this one. Backing out of a new set that has
  // phrases also just returns.
  const leave = useLeaveOnce((isDone: boolean) => {
    Keyboard.dismiss();
    // Skips the set's own screen, which would be empty, and goes back to the list of sets.
    if (!phrases.length) popTo(SCREEN_NAME.MY_LESSON_SET_SCREEN);
    else if (isDone && isNew) {
      // Takes the place of this screen instead of opening on top of it, so going back from the
      // set's screen doesn't lead into the editor again.
      replace(SCREEN_NAME.DETAIL_MY_LESSON_SET_SCREEN, { data: { name, bucket_id } });
    } else leaveScreen();
  });
  // The system's back press has to go through `leave` too. Otherwise it would skip the check for
  // an empty set.
  useBackPress(() => leave(false));

  // Nothing is removed on the press itself. The removal is handed to the dialog as `handleNext`,
  // with the phrase's id already bound.
  const askToRemove = ({ id }: Phrase) =>
    modalRemoveRef.current?.onShow({
      title: 'Cụm từ này sẽ được xoá khỏi danh sách của bạn',
      handleNext: () => remove(id),
    });

  // The callback remembers the text as it was when submitted. If `go` was sent and the field still
  // holds `go`, it becomes empty; if it now holds `go home`, it stays as it is.
  const submit = () =>
    add(text, () => {
      // Clears the field, unless the learner is already typing the next phrase.
      setText((now) => (now === text ? '' : now));
      // The focus returns to the field even if it was lost meanwhile, so several phrases can be
      // entered in a row.
      field.current?.focus();
    });

  return (
    <KeyboardRoom style={[styles.screen, { paddingBottom }]}>
      <SetHeader
        title={name}
        onLeave={() => leave(false)}
        action={phrases.length ? { text: 'Xong', onPress: () => leave(true) } : undefined}
      />
      <View style={styles.rule} />
      <FlatList
        data={phrases}
        keyExtractor={({ id }) => String(id)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={!phrases.length && styles.centred}
        ItemSeparatorComponent={Line}
        ListEmptyComponent={<EmptyNote text="Chưa có cụm từ nào trong chủ đề học này" />}
        renderItem={({ item }) => (
          <View style={styles.row}>
            <Pressable
              label={`Nghe ${item.sentence_en}`}
              style={styles.phrase}
              onPress={() => voice.say(item)}
            >
              <Icon
                name="volume"
                size={ratioW(22)}
                color={voice.isSaying(item) ? CommonColors.jade_green : CommonColors.gray11}
              />
              <PhraseText phrase={item} size={16} style={styles.text} />
            </Pressable>
            <Pressable
              label={`Xoá ${item.sentence_en}`}
              style={styles.remove}
              onPress={() => askToRemove(item)}
            >
              <Icon name="trash" size={ratioW(20)} color={CommonColors.red5} />
            </Pressable>
          </View>
        )}
      />
      <PhraseInput ref={field} text={text} onChangeText={setText} isBusy={isBusy} onAdd={submit} />
      {voice.player}
    </KeyboardRoom>
  );
}

/**
 * The component destructures `data` without a default, so it would throw without it. `isNew` isn't
 * listed, because leaving it out simply counts as false.
 */
export default screen('ADD_ITEM_TOPIC_SCREEN', AddItemTopicScreen, ['data']);

/**
 * `centred` lets the content grow to the list's full height, which puts the note for an empty list
 * in the middle. It's applied only without phrases, so that rows start at the top.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  rule: { height: ratioH(8), backgroundColor: CommonColors.white1 },
  centred: { flexGrow: 1, justifyContent: 'center' },
  row: { flexDirection: 'row' },
  phrase: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(16),
    paddingVertical: ratioW(16),
    paddingLeft: ratioW(16),
  },
  text: { flex: 1, lineHeight: ratioW(24), color: CommonColors.text1 },
  remove: { justifyContent: 'center', padding: ratioW(16) },
});
