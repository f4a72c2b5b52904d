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

/** Looks English words up. */
export default function DictionaryScreen() {
  const paddingTop = useNavPadding();
  const dictionary = useDictionarySearch();
  const { text, search, typeText } = dictionary;
  const [history, setHistory] = useState<DictionaryHistory>({});
  const [sendHistory] = useRequest(requestHistory);

  // What was looked up meanwhile has joined the history.
  const isFocused = useIsFocused();
  const loadHistory = useEffectEvent(() =>
    sendHistory({ onSuccess: (found) => setHistory(found ?? {}) }),
  );
  useEffect(() => {
    if (isFocused) loadHistory();
  }, [isFocused]);

  const begin = useEffectEvent(() => search(''));
  useEffect(() => begin(), []);

  function submit() {
    const [first] = dictionary.words;
    if (text && first) return openWord(first);
    Keyboard.dismiss();
    // It may have failed, in silence as long as the learner was typing.
    if (text) dictionary.submit();
  }

  return (
    <KeyboardRoom style={[styles.screen, { paddingTop }]}>
      <SearchComponent
        text={text}
        onChangeText={(typed) => {
          typeText(typed);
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
