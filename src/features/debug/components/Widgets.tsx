/*
 * Shows the list of demo pages, or the one that the parent names. It keeps no state: a press
 * reports a name, and the page appears when the parent passes that name back as `shown`. Clearing
 * it brings the list back.
 */
import { lazy, Suspense, type ComponentType } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { demos } from '../demos';

/**
 * Built once, outside the component, because `lazy` has to give the same component at each render.
 * A new one would lose the page's state and load it again.
 */
const pages: { name: string; Page: ComponentType }[] = [...demos].map(([name, load]) => ({
  name,
  Page: lazy(load),
}));

interface Props {
  /** The widget whose page is open. */
  shown?: string;
  onShow: (name: string) => void;
}

/**
 * The list of all demo pages, or the one that is open. A demo page shows a widget in its different states.
 */
export function Widgets({ shown, onShow }: Props) {
  // A name that no demo has, perhaps from a mistyped link, finds nothing and leads to the list.
  const page = pages.find(({ name }) => name === shown);
  if (page) {
    return (
      <View style={styles.fill}>
        <Text size={14} weight="semibold" style={styles.row}>
          {page.name}
        </Text>
        <Suspense fallback={null}>
          <ScrollView style={styles.fill} contentContainerStyle={styles.page}>
            <page.Page />
          </ScrollView>
        </Suspense>
      </View>
    );
  }
  return (
    <ScrollView style={styles.fill} contentContainerStyle={styles.list}>
      {pages.map(({ name }) => (
        <Pressable key={name} style={styles.row} onPress={() => onShow(name)}>
          <Text size={14} weight="semibold">
            {name}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { padding: ratioW(16), gap: ratioW(16), paddingBottom: ratioW(120) },
  list: { paddingBottom: 120 },
  row: {
    paddingHorizontal: ratioW(16),
    paddingVertical: ratioW(12),
    borderBottomWidth: 1,
    borderColor: CommonColors.border,
  },
});
