import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { SCREEN_NAME } from '#/constants/route-names';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { navigate } from '#/services/navigation';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import type { DictionaryEntry, DictionaryHistory } from '../records';
import { requestHistory } from '../requests';
import { FoundWords } from '../search/FoundWords';
import { History } from '../search/History';
import { SearchComponent } from '../search/SearchComponent';
import { useDictionarySearch } from '../search/use-dictionary-search';

const openWord = (word: DictionaryEntry) =>
  navigate(SCREEN_NAME.DICTIONARY_DETAIL_SCREEN, { word });

/** The dictionary's first screen: a search field, with past searches or results below it. */
export default function DictionaryScreen() {
  const paddingTop = useNavPadding();
  const dictionary = useDictionarySearch();
  const { text, search, setText } = dictionary;
  const [history, setHistory] = useState<DictionaryHistory>({});
  const [sendHistory] = useRequest(requestHistory);

  const isFocused = useIsFocused();
  const come = useEffectEvent(() => {
    // Reloads the history when the learner comes back, because they may have opened more words.
    sendHistory({ onSuccess: (found) => setHistory(found ?? {}) });
    // A search on a word's screen replaces the results of this one.
    if (text && !dictionary.words.length) dictionary.searchAgain();
  });
  useEffect(() => {
    if (isFocused) come();
  }, [isFocused]);

  const begin = useEffectEvent(() => search(''));
  useEffect(() => begin(), []);

  function submit() {
    const [first] = dictionary.words;
    if (text && first) return openWord(first);
    Keyboard.dismiss();
    // The search during typing may have failed silently. This one reports its failure.
    if (text) dictionary.submit();
  }

  return (
    <KeyboardRoom style={[styles.screen, { paddingTop }]}>
      <SearchComponent
        text={text}
        onChangeText={(typed) => {
          setText(typed);
          search(typed);
        }}
        onSubmit={submit}
      />
      {text ? (
        <FoundWords search={dictionary} rowHeight={42} roomBelow={ratioW(90)} onPick={openWord} />
      ) : (
        <History history={history} onPick={openWord} />
      )}
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, gap: ratioW(10), backgroundColor: CommonColors.white },
});
