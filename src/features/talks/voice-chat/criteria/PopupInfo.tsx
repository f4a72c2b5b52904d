import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { SheetCustom } from '#/components/sheets/SheetCustom';
import { Text } from '#/components/Text';
import { useDraggedView } from '#/platform/input/mouse-drag';
import { isSuccess } from '#/store/answer';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize, useSafeAreaPadding } from '#/theme/sizes';

import { getMechanism, type ScoringMechanism } from '../requests';

/** Shown until the server's criteria arrive. */
const BUILT_IN: ScoringMechanism = {
  mechanism: [
    {
      title: 'PHÁT ÂM',
      content:
        'Là điểm trung bình các âm bạn nói, trên thang điểm 100. The Lumora sử dụng công nghệ nhận diện giọng nói để phân tích ngữ điệu và độ chính xác của bạn so với người bản xứ.',
    },
    {
      title: 'NGỮ PHÁP',
      content:
        'Điểm đánh giá theo chuẩn CEFR, chấm dựa trên độ chính xác về thời và cấu trúc câu mà bạn sử dụng. The Lumora tích hợp thêm ChatGPT để chỉ ra các lỗi sai và đưa ra hướng cải thiện thích hợp cho bạn.',
    },
    {
      title: 'TỪ VỰNG',
      content:
        'Điểm đánh giá theo chuẩn CEFR, chấm dựa trên số lượng và trình độ các từ mà bạn sử dụng. The Lumora có tích hợp ChatGPT để đề xuất từ vựng nâng cao và phù hợp với tình huống.',
    },
  ],
};

interface Props {
  isVisible: boolean;
  onClose: () => void;
  /** Shows the criteria of a level test instead of those of a talk. */
  isTest?: boolean;
}

/** The sheet "Cơ chế chấm điểm", which explains how a talk or a level test is scored. */
export function PopupInfo({ isVisible, onClose, isTest }: Props) {
  const [request] = useRequest(getMechanism);
  const [criteria, setCriteria] = useState(BUILT_IN);

  // Loads the criteria before the sheet opens, so that it can show them at once.
  const load = useEffectEvent(() =>
    request({
      data: { isTest },
      onSuccess(reply) {
        if (isSuccess(reply)) setCriteria(reply.data ?? {});
      },
    }),
  );
  useEffect(() => load(), []);

  return (
    <SheetCustom visible={isVisible} setVisible={onClose} backdropOpacity={0.25}>
      <Paper criteria={criteria} onClose={onClose} />
    </SheetCustom>
  );
}

function Paper({ criteria, onClose }: { criteria: ScoringMechanism; onClose: () => void }) {
  const paper = useRef<View>(null);
  useDraggedView(paper);
  const { paddingTop, paddingBottom } = useSafeAreaPadding();

  return (
    <View ref={paper} style={[styles.paper, { marginTop: paddingTop + ratioH(24) }]}>
      <View style={styles.handle} />
      <View style={styles.head}>
        <Text accessibilityRole="header" size={18} weight="semibold">
          Cơ chế chấm điểm
        </Text>
        <View style={styles.close}>
          <HeaderIcon icon={<Icon name="x" />} label="Đóng" onPress={onClose} />
        </View>
      </View>
      <ScrollView
        contentContainerStyle={[styles.cards, { paddingBottom: paddingBottom + ratioH(24) }]}
      >
        {criteria.mechanism?.map(({ title, content }, index) => (
          <View key={index} style={styles.card}>
            <Text size={12} weight="bold">
              {title}
            </Text>
            <Text size={14} style={styles.content}>
              {content}
            </Text>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  paper: {
    flexShrink: 1,
    width: CommonSize.srcWidth,
    paddingTop: ratioH(12),
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: CommonColors.white,
  },
  handle: {
    alignSelf: 'center',
    width: ratioW(48),
    height: ratioW(5),
    borderRadius: ratioW(3),
    backgroundColor: CommonColors.gray18,
  },
  head: { alignItems: 'center', justifyContent: 'center', paddingVertical: ratioH(16) },
  close: { position: 'absolute', right: ratioW(16) },
  cards: { gap: ratioH(12), paddingHorizontal: ratioW(16) },
  card: {
    gap: ratioH(6),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.gray16,
  },
  content: { lineHeight: ratioW(22), color: CommonColors.text11 },
});
