import { Linking, type StyleProp, type ViewStyle } from 'react-native';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';

export interface WebPageProps {
  /**
   * The page's URL. The caller must have checked that it is safe to open, for example with `isSafeAddress`.
   */
  url: string;
  /** The frame's name for screen readers in a browser. Defaults to the page's host. */
  title?: string;
  style?: StyleProp<ViewStyle>;
  onLoaded: () => void;
  onFailed: () => void;
  /** Lets the page send messages to the app. Without it, the page can't. */
  bridge?: {
    /** Runs in the page once it has loaded, if `canInjectScript`. */
    script: string;
    onMessage: (text: string) => void;
  };
}

/**
 * Whether a link opens inside this view. Other links, such as telephone numbers, are opened by the system.
 */
const staysInside = (address: string, page: string) =>
  /^(https|about):/i.test(address) || address.startsWith(new URL(page).origin);

/**
 * Opens a link outside the app. Doesn't check `canOpenURL` first, which Android answers with "no" for all
 * but web addresses.
 */
const openOutside = (address: string) => void Linking.openURL(address).catch(() => {});

/**
 * The lowest HTTP status that counts as a failure. With a lower one, such as 404, the site's own error page
 * is shown.
 */
const SERVER_FAILURE = 500;
/**
 * The lowest HTTP status that counts as a failure if there is a `bridge`. The app then waits for a message,
 * which an error page never sends.
 */
const REFUSAL = 400;

/**
 * Shows a web page inside a screen. The web view lets a page send messages as soon as it has an `onMessage`,
 * so it gets one only with a `bridge`.
 */
export function WebPage({ url, style, onLoaded, onFailed, bridge }: WebPageProps) {
  return (
    <WebView
      source={{ uri: url }}
      // Lets `onShouldStartLoadWithRequest` decide about every link. With its default list, the view would
      // first ask the system whether it can open the link.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url: next }) => {
        const isInside = staysInside(next, url);
        if (!isInside) openOutside(next);
        return isInside;
      }}
      // Called for links that ask for a new browser window. Otherwise Android would open them out of sight.
      onOpenWindow={({ nativeEvent }) => openOutside(nativeEvent.targetUrl)}
      overScrollMode="never"
      style={style}
      injectedJavaScript={bridge?.script}
      onMessage={
        bridge && (({ nativeEvent }: WebViewMessageEvent) => bridge.onMessage(nativeEvent.data))
      }
      onLoad={onLoaded}
      onError={onFailed}
      // If memory is short while the learner is in another app, the phone ends the page.
      onRenderProcessGone={onFailed}
      onContentProcessDidTerminate={onFailed}
      onHttpError={({ nativeEvent }) => {
        if (nativeEvent.statusCode >= (bridge ? REFUSAL : SERVER_FAILURE)) onFailed();
      }}
    />
  );
}

/** Whether a page may stay blank because its site forbids showing it in a frame. */
export const isFrameRefusable = false;

/**
 * Whether the app can run the `bridge`'s script in the page. If not, the page must send its messages without
 * it.
 */
export const canInjectScript: boolean = true;
