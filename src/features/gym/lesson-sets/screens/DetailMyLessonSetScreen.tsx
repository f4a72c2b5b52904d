/*
 * Lists a set's phrases and leads on to editing and pronunciation practice. `usePhrases` supplies
 * the phrases by the set's id, along with the state that `ScreenContent` needs, so the route has
 * to carry only the id and the name. One voice serves the whole list, and each row asks it whether
 * its own phrase is being spoken. Practice starts from a row, with that phrase first, or from the
 * button below, for the set as a whole.
 */
import { FlatList, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { useLeaveOnce } from '#/hooks/leave-once';
import { navigate, type ParamsOf } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { EmptyNote } from '../components/EmptyNote';
import { Line } from '../components/Line';
import { PhraseScore, PhraseText } from '../components/PhraseText';
import { SetHeader } from '../components/SetHeader';
import type { Phrase } from '../records';
import { usePhrases } from '../use-fresh';
import { usePhraseVoice } from '../use-phrase-voice';

/**
 * Without `undefined`, because the component reads the set's name and id straight from `data`.
 */
type Params = NonNullable<ParamsOf<'DETAIL_MY_LESSON_SET_SCREEN'>>;

/** The phrases of one lesson set, with the learner's scores. */
function DetailMyLessonSetScreen({ data: { name, bucket_id } }: Params) {
  // `phrases` is used directly for the list, the editor and the practice button, while `content`
  // goes to `ScreenContent` and tells whether the request failed.
  const { phrases, content } = usePhrases(bucket_id);
  const voice = usePhraseVoice();
  const leave = useLeaveOnce(leaveScreen);
  const { paddingBottom } = useSafeAreaPadding();

  // Hands over the phrases that are on the screen, so the editor has them from the start. `isNew`
  // is left out, so the editor's done button returns here as long as the set still has phrases.
  const edit = () =>
    navigate(SCREEN_NAME.ADD_ITEM_TOPIC_SCREEN, {
      data: { name, listDataContent: phrases, bucket_id },
    });
  // Spreading `undefined` adds nothing, so without a phrase the parameters have no `sentence_id`
  // key at all. A phrase with id 7 gives `{ bucket_id, sentence_id: 7 }`. The button at the bottom
  // wraps its call in a function, because a press event passed straight in would be taken for a
  // phrase.
  const practise = (phrase?: Phrase) =>
    navigate(SCREEN_NAME.PRONUNCIATION_PRACTICE_SCREEN, {
      bucket_id,
      ...(phrase && { sentence_id: phrase.id }),
    });

  // There is no edit action after a failed request, because the editor would then open with a list
  // that doesn't show what the set contains. The practice button needs at least one phrase.
  return (
    <View style={styles.screen}>
      <SetHeader
        title={name}
        onLeave={leave}
        action={content.isFailed ? undefined : { text: 'Sửa', onPress: edit }}
      />
      <ScreenContent {...content} hasWayOut={false}>
        <FlatList
          data={phrases}
          keyExtractor={({ id }) => String(id)}
          ItemSeparatorComponent={Line}
          ListHeaderComponent={phrases.length ? Line : null}
          ListFooterComponent={phrases.length ? Line : null}
          ListEmptyComponent={
            <EmptyNote style={styles.empty} text="Chưa có cụm từ nào trong chủ đề học này" />
          }
          renderItem={({ item }) => (
            <Row
              phrase={item}
              isPlaying={voice.isSaying(item)}
              onPlay={() => voice.say(item)}
              onPractise={() => practise(item)}
            />
          )}
        />
        <View style={[styles.footer, { paddingBottom: paddingBottom + ratioW(16) }]}>
          <GlobalButton
            isLinear
            text="Luyện tập phát âm  "
            iconRight={<Icon name="mic" size={ratioW(20)} color={CommonColors.white} />}
            disabled={!phrases.length}
            containerStyle={styles.button}
            onPress={() => practise()}
          />
        </View>
      </ScreenContent>
      {voice.player}
    </View>
  );
}

/**
 * `data` is destructured without a default, so the component can't render without it.
 */
export default screen('DETAIL_MY_LESSON_SET_SCREEN', DetailMyLessonSetScreen, ['data']);

/**
 * A row keeps no state of its own. The screen owns the voice and the navigation, and passes in
 * what to show and what to call.
 */
interface RowProps {
  phrase: Phrase;
  /**
   * Colours the speaker icon green while this phrase is being spoken.
   */
  isPlaying: boolean;
  onPlay: () => void;
  onPractise: () => void;
}

/**
 * The row has two separate areas to press: the speaker plays the phrase, and the rest of the row,
 * with the text and the score, opens practice. A phrase without a `type` isn't shown either, as
 * only the two exact values pass.
 */
function Row({ phrase, isPlaying, onPlay, onPractise }: RowProps) {
  // Phrases of a type that this version of the app doesn't know are left out.
  if (phrase.type !== 'LEARNED' && phrase.type !== 'NEW') return null;
  return (
    <View style={styles.row}>
      <Pressable label={`Nghe ${phrase.sentence_en}`} style={styles.play} onPress={onPlay}>
        <Icon
          name="volume"
          size={ratioW(22)}
          color={isPlaying ? CommonColors.jade_green : CommonColors.gray11}
        />
      </Pressable>
      <Pressable label={phrase.sentence_en} style={styles.phrase} onPress={onPractise}>
        <PhraseText phrase={phrase} size={16} style={styles.text} />
        <PhraseScore phrase={phrase} size={14} weight="semibold" />
      </Pressable>
    </View>
  );
}

/**
 * `text` takes up the free width, which pushes the score to the right edge. The footer's bottom
 * padding is set again where it's used, as the safe area plus the same 16, because the style that
 * comes later in the array wins.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  empty: { marginTop: ratioW(120) },
  row: { flexDirection: 'row' },
  play: { justifyContent: 'center', paddingVertical: ratioW(16), paddingHorizontal: ratioW(16) },
  phrase: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(16),
    paddingRight: ratioW(16),
  },
  text: { flex: 1, lineHeight: ratioW(24), color: CommonColors.text1 },
  footer: { padding: ratioW(16) },
  button: { width: '100%' },
});
