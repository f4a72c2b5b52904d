import { useLoadedComponent } from '#/hooks/loaded-component';

import { LaunchPicture } from './splash/LaunchPicture';

const loadApp = () => import('./App');

/** The launch picture stands from the first moment on, until the app is there to take over. */
export function Root() {
  const { Loaded: App, isFailed, retry } = useLoadedComponent(loadApp);
  return App ? <App /> : <LaunchPicture onRetry={isFailed ? retry : undefined} />;
}
