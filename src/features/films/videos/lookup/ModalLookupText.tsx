import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { SheetCustom } from '#/components/sheets/SheetCustom';
import { Text } from '#/components/Text';
import { LOADING_MODE } from '#/constants/interface';
import { settings } from '#/constants/settings';
import { useVoices } from '#/media/use-voices';
import { useDraggedRow } from '#/platform/input/mouse-drag';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { hitSlop, useSafeAreaPadding } from '#/theme/sizes';
import { decrypt } from '#/utils/decrypt';

import { translateWord } from './requests';

interface WordLookupEntry {
  word?: string;
  pronunciation?: string;
  audio?: string;
  /** The meanings, by part of speech. */
  info?: { type?: string; meaning?: string[] }[];
}

interface Props {
  word: string;
  onFound: () => void;
  onMissing?: (message: string) => void;
  /** Called when the learner closes the sheet. After that, neither `onFound` nor `onMissing` is called. */
  onClose: () => void;
  /** Called when the sheet has disappeared from the screen. */
  onHidden: () => void;
}

const UNKNOWN = 'Từ này chưa có trong kho từ điển, chúng mình sẽ cật nhật sớm nha :D';
const FAILED = 'Hiện chưa có thông tin từ này. Chúng mình sẽ cập nhật thêm nha 🤗';

/** A sheet with the meaning of a word. It opens as soon as it is mounted. */
export function ModalLookupText({ word, onFound, onMissing, onClose, onHidden }: Props) {
  const [isOpen, setOpen] = useState(true);
  const isClosed = useRef(false);
  const [entries, setEntries] = useState<WordLookupEntry[]>([]);
  const [error, setError] = useState<string>();
  const [request] = useRequest(translateWord);

  const lookUp = useEffectEvent(() =>
    request({
      data: { word, encrypt: true },
      onSuccess({ data, message }) {
        if (isClosed.current) return;
        const found = data ? decrypt<WordLookupEntry[]>(settings.KEY_XOR_ENCODE, String(data)) : [];
        if (found.length) {
          setEntries(found);
          onFound();
          return;
        }
        // If the reply has no data, its message says why the word is missing. Otherwise the message is only
        // about the request.
        const reason = (!data && message) || UNKNOWN;
        setError(reason);
        onMissing?.(reason);
      },
      onFail: ({ message }) => setError(message || FAILED),
    }),
  );
  useEffect(() => lookUp(), []);

  function close() {
    if (isClosed.current) return;
    isClosed.current = true;
    setOpen(false);
    onClose();
  }

  return (
    <SheetCustom visible={isOpen} setVisible={close} onHidden={onHidden}>
      {entries.length ? (
        <Entries entries={entries} isSilent={!isOpen} />
      ) : (
        <View style={[styles.sheet, styles.waiting]}>
          {error ? (
            <Text accessibilityLiveRegion="polite" size={24} weight="medium" style={styles.error}>
              {error}
            </Text>
          ) : (
            <Loading
              mode={LOADING_MODE.SMALL}
              size={ratioW(55)}
              color={CommonColors.green4}
              style={styles.loading}
            />
          )}
        </View>
      )}
    </SheetCustom>
  );
}

function Entries({ entries, isSilent }: { entries: WordLookupEntry[]; isSilent: boolean }) {
  const [selected, setSelected] = useState(0);
  const { play, stop } = useVoices(isSilent);
  const { paddingBottom } = useSafeAreaPadding();
  const { word, pronunciation, audio, info = [] } = entries[selected]!;
  const tabs = useRef<ScrollView>(null);
  const dragProps = useDraggedRow(tabs);
  return (
    <View style={[styles.sheet, { paddingBottom }]}>
      <ScrollView
        ref={tabs}
        {...dragProps}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        style={styles.tabs}
        contentContainerStyle={styles.tabRow}
      >
        {entries.map((each, place) => (
          <Pressable
            key={place}
            role="tab"
            selected={place === selected}
            style={[styles.tab, place === selected && styles.chosenTab]}
            onPress={() => {
              setSelected(place);
              if (each.audio) play(each.audio);
              else stop();
            }}
          >
            <Text
              weight="bold"
              style={{ color: place === selected ? CommonColors.jade_green2 : CommonColors.gray8 }}
            >
              {each.word}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      <ScrollView key={selected} style={styles.card} contentContainerStyle={styles.entry}>
        <Text size={24} weight="bold" style={styles.text}>
          {word}
        </Text>
        <View style={styles.sound}>
          <Text size={16}>{pronunciation}</Text>
          {!!audio && (
            <Pressable label="Nghe phát âm" hitSlop={hitSlop} onPress={() => play(audio)}>
              <Icon name="volume" size={ratioW(20)} color={CommonColors.jade_green} />
            </Pressable>
          )}
        </View>
        {info.map(({ type, meaning = [] }, place) => (
          <View key={place} style={styles.meaning}>
            <Text weight="bold" style={styles.kind}>
              {type}
            </Text>
            <Text style={styles.lines}>{meaning.map((line) => `- ${line}`).join('\n')}</Text>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    width: ratioW(360.5),
    // Leaves room above the sheet, where a press closes it. A long entry scrolls.
    maxHeight: ratioH(600),
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: ratioW(16),
    borderTopRightRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  waiting: { height: 300, alignItems: 'center', justifyContent: 'center', padding: ratioW(16) },
  error: { textAlign: 'center' },
  loading: { backgroundColor: CommonColors.white },
  tabs: { flexGrow: 0, flexShrink: 0 },
  tabRow: { padding: ratioW(8) },
  tab: { paddingVertical: ratioW(8), paddingHorizontal: ratioW(16), borderRadius: ratioW(8) },
  chosenTab: { backgroundColor: CommonColors.green2 },
  card: { flexShrink: 1, minHeight: ratioW(231) },
  entry: { gap: ratioW(8), padding: ratioW(16) },
  text: { color: CommonColors.text1 },
  sound: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  meaning: { width: '85%', flexDirection: 'row' },
  kind: { width: ratioW(99.5), paddingRight: ratioW(8) },
  lines: { flex: 1 },
});
