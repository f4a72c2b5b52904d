import { SectionList, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { listInDraggedView } from '#/platform/input/mouse-drag';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { BookGroup, BookSection, MemoryBookItem } from './memory-book';

interface Props {
  group: BookGroup;
  onPlay: (audio?: string) => void;
  /** Called when the learner chooses to learn a word again. If absent, the words have no button for that. */
  onRelearn?: (item: MemoryBookItem) => void;
}

/** The number of rows that fill a tall screen. */
const FIRST_ROWS = 14;

/** A page of entries that the learner remembers about equally well, under headings from the server. */
export function BookPage({ group: { sections }, onPlay, onRelearn }: Props) {
  if (!sections.length) {
    return (
      <View style={styles.empty}>
        <Icon name="book" size={ratioW(64)} strokeWidth={1} color={CommonColors.B_W} />
        <Text size={14} style={styles.emptyText}>
          Hiện không có từ nào thuộc nhóm này.
        </Text>
      </View>
    );
  }
  return (
    <SectionList
      sections={sections}
      keyExtractor={(item, index) => `${item.word_id ?? item.question_en ?? item.word}-${index}`}
      renderItem={({ item }) => <Entry item={item} onPlay={onPlay} onRelearn={onRelearn} />}
      renderSectionHeader={({ section }) => <SectionTitle section={section} />}
      ItemSeparatorComponent={Separator}
      stickySectionHeadersEnabled
      initialNumToRender={FIRST_ROWS}
      overScrollMode="never"
      style={listInDraggedView}
      contentContainerStyle={styles.entries}
    />
  );
}

const Separator = () => <View style={styles.separator} />;

const SectionTitle = ({ section: { title, number_word } }: { section: BookSection }) => (
  <View style={styles.section}>
    <View style={styles.shortLine} />
    <Text size={14} weight="semibold" style={[styles.sectionText, styles.sectionTitle]}>
      {title}
    </Text>
    <View style={styles.line} />
    <Text size={14} style={styles.sectionText}>{` ${number_word} câu `}</Text>
    <View style={styles.shortLine} />
  </View>
);

interface EntryProps extends Pick<Props, 'onPlay' | 'onRelearn'> {
  item: MemoryBookItem;
}

function Entry({ item, onPlay, onRelearn }: EntryProps) {
  const english = item.question_en ?? item.word ?? '';
  return (
    <View style={styles.entry}>
      <Pressable
        style={styles.spoken}
        onPress={() => onPlay(item.question_audio ?? item.audio)}
        hint="Nghe phát âm"
      >
        <Icon name="volume" size={20} color={CommonColors.orange4} />
        <View style={styles.texts}>
          <Text size={16} weight="semibold" style={styles.english}>
            {english}
          </Text>
          <Text size={14} style={styles.vietnamese}>
            {item.question_vi ?? item.meaning}
          </Text>
        </View>
      </Pressable>
      {onRelearn && (
        <Pressable
          label={`Học lại ${english}`}
          style={styles.relearn}
          onPress={() => onRelearn(item)}
        >
          <Text size={12} weight="semibold" style={styles.relearnText}>
            Học lại
          </Text>
        </Pressable>
      )}
    </View>
  );
}

const LINE = { height: 1, backgroundColor: CommonColors.orange14 };

const styles = StyleSheet.create({
  entries: { paddingBottom: ratioH(40) },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: ratioH(16) },
  emptyText: { color: CommonColors.gray4 },
  section: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(4),
    paddingVertical: ratioH(8),
    backgroundColor: CommonColors.white,
  },
  shortLine: { ...LINE, width: 16 },
  line: { ...LINE, flex: 1 },
  sectionText: { color: CommonColors.orange14 },
  sectionTitle: { flexShrink: 1 },
  separator: { height: 1, marginHorizontal: 24, backgroundColor: CommonColors.gray3 },
  entry: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 24 },
  spoken: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    paddingVertical: ratioH(12),
  },
  texts: { flex: 1 },
  english: { color: CommonColors.blue1 },
  vietnamese: { color: CommonColors.gray4 },
  relearn: {
    marginLeft: ratioW(8),
    paddingHorizontal: ratioW(10),
    paddingVertical: ratioH(6),
    borderRadius: ratioW(10),
    backgroundColor: CommonColors.jade_green3,
  },
  relearnText: { color: CommonColors.jade_green },
});
