import { lazy, Suspense, useState, type ComponentType } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { demos } from '../demos';

const pages: { name: string; Page: ComponentType }[] = [...demos].map(([name, load]) => ({
  name,
  Page: lazy(load),
}));

/** Every shared widget in its states, for people to look at and choose from. */
export function Widgets({ initial }: { initial?: string }) {
  const [shown, show] = useState(pages.find(({ name }) => name === initial));

  if (shown) {
    return (
      <View style={styles.fill}>
        <TouchableOpacity style={styles.row} onPress={() => show(undefined)}>
          <Text style={styles.name}>‹ {shown.name}</Text>
        </TouchableOpacity>
        <Suspense fallback={null}>
          <ScrollView style={styles.fill} contentContainerStyle={styles.page}>
            <shown.Page />
          </ScrollView>
        </Suspense>
      </View>
    );
  }
  return (
    <ScrollView style={styles.fill}>
      {pages.map((page) => (
        <TouchableOpacity key={page.name} style={styles.row} onPress={() => show(page)}>
          <Text style={styles.name}>{page.name}</Text>
        </TouchableOpacity>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: CommonColors.white },
  page: { padding: ratioW(16), gap: ratioW(16), paddingBottom: ratioW(120) },
  row: {
    paddingHorizontal: ratioW(16),
    paddingVertical: ratioW(12),
    borderBottomWidth: 1,
    borderColor: CommonColors.border,
  },
  name: { ...Fonts.BeVietnamProSemiBold, fontSize: ratioW(14) },
});
