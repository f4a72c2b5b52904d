import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Pressable } from '#/components/Pressable';
import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { EmptyNote } from '../components/EmptyNote';
import { SetCard } from '../components/SetCard';
import type { LessonSetChoice } from '../records';
import { Tick } from './Tick';
import { useSaving } from './use-saving';

/** Adds a sentence to the learner's lesson sets, or removes it from some. */
export function PopupAddWord() {
  const saving = useSaving();
  return (
    <ModalWindow
      isVisible={saving.isVisible}
      place="bottom"
      backdropOpacity={0.4}
      onPressOutside={saving.close}
      onHidden={saving.goOn}
    >
      <Sheet saving={saving} />
    </ModalWindow>
  );
}

function Sheet({ saving }: { saving: ReturnType<typeof useSaving> }) {
  const { isAdding, isSending, isFetching, sets, canSend } = saving;
  const { paddingTop, paddingBottom } = useSafeAreaPadding();

  return (
    <View style={[styles.sheet, { marginTop: paddingTop + ratioH(24), paddingBottom }]}>
      <View style={styles.header}>
        <View style={styles.side}>
          <HeaderIcon icon={<Icon name="x" />} label="Đóng" onPress={saving.close} />
        </View>
        <Text accessibilityRole="header" size={16} weight="bold" style={styles.title}>
          Chọn bộ bài học của tôi
        </Text>
        <View style={[styles.side, styles.right]}>
          {isAdding && (
            <Pressable style={styles.create} onPress={saving.create}>
              <Text size={14} weight="semibold" style={styles.createText}>
                Tạo mới
              </Text>
            </Pressable>
          )}
        </View>
      </View>
      {sets?.length ? (
        <ScrollView style={styles.rows} bounces={false}>
          {sets.map((set) => (
            <Row key={set.bucket_id} set={set} onPress={() => saving.toggle(set.bucket_id)} />
          ))}
        </ScrollView>
      ) : (
        <View style={styles.noRows}>
          <ScreenContent
            isLoading={!sets && isFetching}
            isFailed={!sets}
            onReload={saving.retry}
            hasWayOut={false}
          >
            <EmptyNote text={'Bạn chưa có bộ bài học nào. \nTạo mới ngay bạn nhé!'} />
          </ScreenContent>
        </View>
      )}
      <GlobalButton
        isLinear
        text="Xong"
        isLoading={isSending}
        disabled={!canSend}
        containerStyle={styles.done}
        onPress={saving.send}
      />
    </View>
  );
}

const MAX_NAME = 45;

function shorten(name: string) {
  const letters = Array.from(name);
  return letters.length > MAX_NAME ? `${letters.slice(0, MAX_NAME).join('')}...` : name;
}

function Row({ set, onPress }: { set: LessonSetChoice; onPress: () => void }) {
  const { icon, name = '', quantity = 0, quantity_description = 'cụm từ', is_included } = set;
  return (
    <SetCard
      role="checkbox"
      checked={!!is_included}
      icon={icon}
      name={shorten(name)}
      size={`${quantity} ${quantity_description}`}
      onPress={onPress}
    >
      <Tick isOn={!!is_included} />
    </SetCard>
  );
}

const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  header: { flexDirection: 'row', alignItems: 'center', padding: ratioW(16) },
  side: { width: ratioW(64), alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  title: { flex: 1, lineHeight: ratioW(24), textAlign: 'center' },
  create: { padding: ratioW(8), margin: -ratioW(8) },
  createText: { color: CommonColors.jade_green },
  rows: { flexGrow: 0, flexShrink: 1, minHeight: ratioH(160) },
  noRows: { height: ratioH(280), alignItems: 'center', justifyContent: 'center' },
  done: { width: 'auto', marginVertical: ratioH(16), marginHorizontal: ratioW(16) },
});
