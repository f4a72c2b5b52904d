/*
 * Opens a bottom sheet when it is given a word, asks for the word's dictionary entries and shows
 * them as a row of tabs above a card. The outer component holds nothing but whether the sheet is
 * open; request, entries, chosen tab and error live in the inner one, which is mounted while there
 * is a word. A reply is decrypted into a list: with entries the tabs appear and the parent is
 * told, without them a message takes the spinner's place.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { SheetCustom } from '#/components/sheets/SheetCustom';
import { Text } from '#/components/Text';
import { LOADING_MODE } from '#/constants/interface';
import { settings } from '#/constants/settings';
import { useVoices } from '#/media/use-voices';
import { translateWord } from '#/store/app-requests/actions';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';
import { decrypt } from '#/utils/decrypt';

/** What the dictionary knows under one headword. */
interface WordLookupEntry {
  word?: string;
  pronunciation?: string;
  audio?: string;
  /** The meanings, by part of speech. */
  info?: { type?: string; meaning?: string[] }[];
}

interface Props {
  /** The sheet lies open while there is one. */
  word?: string;
  /**
   * Gets the looked-up word once the reply has been decoded and holds at least one entry.
   */
  onFound: (word: string) => void;
  /**
   * Gets the same text that the sheet displays when a successful reply brings no entries.
   */
  onMissing?: (message: string) => void;
  /** The learner puts it away. */
  onClose: () => void;
  /** It has gone. */
  onHidden: () => void;
}

/**
 * UNKNOWN stands in when the request succeeds without entries, FAILED when it fails. A message
 * from the server goes before either.
 */
const UNKNOWN = 'Từ này chưa có trong kho từ điển, chúng mình sẽ cật nhật sớm nha :D';
const FAILED = 'Hiện chưa có thông tin từ này. Chúng mình sẽ cập nhật thêm nha 🤗';

/** A sheet with the meaning of a word. */
export function ModalLookupText({ word, onFound, onMissing, onClose, onHidden }: Props) {
  // Kept apart from `word`, so that the sheet can close at once while the parent still holds the
  // word and the content stays mounted.
  const [isOpen, setOpen] = useState(false);
  const [shown, setShown] = useState(word);
  // Setting state during render makes React render again before it goes on to the children. From
  // undefined to 'cat', shown becomes 'cat' and isOpen true; the next pass finds both equal and
  // stops. Without the condition and setShown inside it, this would loop.
  if (shown !== word) {
    setShown(word);
    if (word !== undefined) setOpen(true);
  }
  return (
    <SheetCustom
      visible={isOpen}
      setVisible={() => {
        // Whatever value the sheet passes is ignored: a call means closing. The parent hears of it
        // through onClose, and later through onHidden.
        setOpen(false);
        onClose();
      }}
      onHidden={onHidden}
    >
      {word !== undefined && <Meaning word={word} onFound={onFound} onMissing={onMissing} />}
    </SheetCustom>
  );
}

function Meaning({
  word,
  onFound,
  onMissing,
}: Pick<Props, 'onFound' | 'onMissing'> & { word: string }) {
  // Empty both while the request runs and after it has brought nothing; `error` tells the two
  // apart.
  const [entries, setEntries] = useState<WordLookupEntry[]>([]);
  // An index into entries, shared by the highlighted tab and the card below it.
  const [selected, setSelected] = useState(0);
  const [error, setError] = useState<string>();
  const [request] = useRequest(translateWord);
  const { play } = useVoices(false);
  const { paddingBottom } = useSafeAreaPadding();

  // As an effect event this can be called from the effect without naming the callbacks as
  // dependencies, so a parent that passes new inline functions on each render doesn't cause
  // another request.
  const lookUp = useEffectEvent(() =>
    request({
      data: { word, encrypt: true },
      onSuccess({ data, message }) {
        // Missing data becomes an empty list and so takes the same path as a reply without
        // entries.
        const found = data ? decrypt<WordLookupEntry[]>(settings.KEY_XOR_ENCODE, String(data)) : [];
        if (found.length) {
          setEntries(found);
          onFound(word);
          return;
        }
        setError(message ?? UNKNOWN);
        onMissing?.(message ?? UNKNOWN);
      },
      onFail: ({ message }) => setError(message ?? FAILED),
    }),
  );
  // The arrow function hands on what lookUp returns, and React takes that as the effect's cleanup.
  // It therefore has to be undefined or a function.
  useEffect(() => lookUp(), []);

  // With no entries, entries[0] is undefined, and that one check covers waiting and failure. Below
  // it `entry` is known to exist.
  const entry = entries[selected];
  if (!entry) {
    return (
      <View style={[styles.sheet, styles.waiting]}>
        {error ? (
          <Text size={ratioW(24)} weight="medium" style={styles.error}>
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
    );
  }
  // Tabs and meanings are keyed by their place, since a headword or a part of speech may be
  // missing or occur twice. The meanings of one part of speech become a single text: ['a', 'b']
  // gives "- a" and "- b" on two lines.
  return (
    <View style={[styles.sheet, { paddingBottom }]}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.tabs}>
        {entries.map((each, place) => (
          <Pressable
            key={place}
            role="tab"
            selected={place === selected}
            style={[styles.tab, place === selected && styles.chosenTab]}
            onPress={() => {
              // One press both switches the card and plays the sound of the entry that was
              // pressed.
              setSelected(place);
              play(each.audio);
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
      <ScrollView style={styles.card} contentContainerStyle={styles.entry}>
        <Text size={ratioW(24)} weight="bold" style={styles.text}>
          {entry.word}
        </Text>
        <View style={styles.sound}>
          <Text size={ratioW(16)}>{entry.pronunciation}</Text>
          {!!entry.audio && (
            <Pressable label="Nghe phát âm" hitSlop={10} onPress={() => play(entry.audio)}>
              <Icon name="volume" size={ratioW(20)} color={CommonColors.jade_green} />
            </Pressable>
          )}
        </View>
        {entry.info?.map(({ type, meaning = [] }, place) => (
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

/**
 * A ScrollView grows by default, so the tabs need flexGrow 0 to stay as high as their content. The
 * card may shrink, which lets long meanings scroll inside the sheet instead of pushing it higher.
 */
const styles = StyleSheet.create({
  sheet: {
    width: ratioW(360.5),
    flexShrink: 1,
    borderTopLeftRadius: ratioW(16),
    borderTopRightRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  waiting: { height: 300, alignItems: 'center', justifyContent: 'center', padding: ratioW(16) },
  error: { textAlign: 'center' },
  loading: { backgroundColor: CommonColors.white },
  tabs: { flexGrow: 0, padding: ratioW(8) },
  tab: { paddingVertical: ratioW(8), paddingHorizontal: ratioW(16), borderRadius: ratioW(8) },
  chosenTab: { backgroundColor: CommonColors.green2 },
  card: { flexShrink: 1, minHeight: ratioW(231) },
  entry: { gap: ratioW(8), padding: ratioW(16) },
  text: { color: CommonColors.text1 },
  sound: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  meaning: { width: '85%', flexDirection: 'row' },
  kind: { width: ratioW(99.5) },
  lines: { flex: 1 },
});
