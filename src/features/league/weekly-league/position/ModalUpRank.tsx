import { useIsFocused } from '@react-navigation/native';
import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { useTurn } from '#/components/windows/turns';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

import { Pictures } from '../pictures';
import { Avatar } from './Avatar';
import { Arrow } from './ItemRank';

export interface UpRankHandle {
  handleShow: (isVisible: boolean) => void;
}

interface Props {
  avatar?: string;
  gained: number;
  ref?: Ref<UpRankHandle>;
}

/** Congratulates a learner who has gained places in the league. It closes only with its own button. */
export function ModalUpRank({ avatar, gained, ref }: Props) {
  const [isDue, setDue] = useState(false);
  const isVisible = useTurn(useIsFocused() && isDue);

  useImperativeHandle(ref, () => ({ handleShow: setDue }));

  return (
    <ModalWindow isVisible={isVisible}>
      <View role="alertdialog" aria-label="Thăng hạng" style={styles.card}>
        <View style={styles.stage}>
          <Image
            source={Images.bg_finish}
            contentPosition="bottom"
            style={StyleSheet.absoluteFill}
            aria-hidden
          />
          <Image source={Pictures.img_bg_avatar} style={styles.wreath} aria-hidden />
          <Avatar uri={avatar} size={ratioW(88)} />
        </View>
        <Text size={20} weight="bold" style={styles.title}>
          Ôi chao! Bạn đã thăng
        </Text>
        <View style={styles.climb}>
          <Arrow group="up" color={CommonColors.green} size={32} />
          <Text size={36} weight="bold" style={styles.places}>
            {gained} hạng
          </Text>
        </View>
        <Pressable
          label="Đóng"
          hitSlop={hitSlop}
          style={styles.close}
          onPress={() => setDue(false)}
        >
          <Icon name="x" size={ratioW(20)} color={CommonColors.white} />
        </Pressable>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    width: ratioW(311),
    alignSelf: 'center',
    alignItems: 'center',
    paddingBottom: ratioW(24),
    borderRadius: ratioW(24),
    overflow: 'hidden',
    backgroundColor: CommonColors.white,
  },
  stage: { width: '100%', height: ratioW(210), alignItems: 'center', justifyContent: 'center' },
  wreath: { position: 'absolute', width: ratioW(290), height: ratioW(144) },
  title: { marginTop: ratioW(20), lineHeight: ratioW(28) },
  climb: { flexDirection: 'row', alignItems: 'center', gap: ratioW(6) },
  places: { lineHeight: ratioW(52), color: CommonColors.green },
  close: {
    position: 'absolute',
    top: ratioW(12),
    right: ratioW(12),
    padding: ratioW(8),
    borderRadius: ratioW(18),
    backgroundColor: CommonColors.white_02,
  },
});
