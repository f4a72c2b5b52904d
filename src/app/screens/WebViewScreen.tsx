import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { isFrameRefusable, WebPage } from '#/platform/drawing/web-page';
import { WebPageRoom } from '#/platform/input/keyboard-room';
import { goBack } from '#/services/navigation';
import { isSafeAddress } from '#/services/safe-address';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

interface Params {
  /** The page's address. It must be encrypted (https), except for our own server. */
  url: string;
  /** The header's title. The header is dark with a title, and white without one. */
  title?: string;
}

declare module '#/services/navigation' {
  interface RouteParams {
    WEBVIEW_SCREEN: Params;
  }
}

function WebViewScreen({ url, title }: Partial<Params>) {
  return (
    <WebPageRoom style={styles.screen}>
      <StatusBar style={title ? 'light' : 'dark'} />
      <GlobalNewHeader
        title={title}
        titleStyle={styles.title}
        numberOfLines={1}
        containerStyle={title ? styles.dark : styles.plain}
        iconLeft={
          <Icon name="arrow-left" color={title ? CommonColors.white : CommonColors.text1} />
        }
        onPressLeft={goBack}
      />
      {url && isSafeAddress(url) ? (
        <Page url={url} />
      ) : (
        <ScreenContent isEmpty emptyText="Trang này không mở được." />
      )}
    </WebPageRoom>
  );
}

export default screen('WEBVIEW_SCREEN', WebViewScreen);

function Page({ url }: { url: string }) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const { paddingBottom } = useSafeAreaPadding();
  const isFailed = state === 'failed';

  return (
    <View style={[styles.fill, { paddingBottom }]}>
      <View style={styles.fill}>
        {!isFailed && (
          <WebPage
            url={url}
            style={styles.page}
            // Phones may report that the page has loaded right after reporting that it failed.
            onLoaded={() => setState((before) => (before === 'failed' ? before : 'loaded'))}
            onFailed={() => setState('failed')}
          />
        )}
        {state !== 'loaded' && (
          <View style={StyleSheet.absoluteFill} pointerEvents={isFailed ? 'auto' : 'none'}>
            <ScreenContent
              isLoading={!isFailed}
              isFailed={isFailed}
              // Nothing in this layer can be pressed while the page is loading, so a button to leave would
              // be useless.
              hasWayOut={isFailed}
              onReload={() => setState('loading')}
            />
          </View>
        )}
      </View>
      {isFrameRefusable && !isFailed && (
        <Pressable style={styles.link} onPress={() => void Linking.openURL(url)}>
          <Text size={14} weight="semibold" style={styles.linkText}>
            Trang không hiện? Mở trong tab mới
          </Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  fill: { flex: 1 },
  plain: { backgroundColor: CommonColors.white },
  dark: { backgroundColor: 'rgba(48, 53, 63, 1)' },
  title: { color: CommonColors.white },
  page: { flex: 1, opacity: 0.9 },
  link: { alignItems: 'center', padding: ratioW(12) },
  linkText: { color: CommonColors.gray4 },
});
