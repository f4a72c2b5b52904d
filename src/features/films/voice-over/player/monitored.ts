import { DD_RUM_SERVICE } from '#/constants/tracking';
import { canSeek } from '#/media/players/GlobalVideoComponent/seeking';
import { monitoring } from '#/services/monitoring';
import { getCurrentRoute } from '#/services/navigation';

type Source = 'api' | 'user_behaviour';

const nameOf = (suffix: string) => `${getCurrentRoute()}_${suffix}`;

const about = (name: string, source: Source) => ({
  service: DD_RUM_SERVICE.VIDEO,
  interaction_flow: name,
  source,
});

/** Starts a monitoring action that is named after the screen in front. Returns the function that ends it. */
export function watchFilm(suffix: string, source: Source = 'api') {
  const name = nameOf(suffix);
  monitoring.startAction(name, about(name, source));
  return () => monitoring.stopAction(name, about(name, source));
}

/** Calls `run`, and reports it to monitoring as an action. */
export function monitored(what: string, run: () => void, source?: Source) {
  const stop = watchFilm(`do_${what}`, source);
  run();
  stop();
}

/**
 * Like `monitored`, for everything that moves the film to another position. An old phone can't do that, so
 * an error is sent to monitoring instead.
 */
export const monitoredSeek = (what: string, seek: () => void) =>
  monitored(what, () => {
    if (canSeek) return seek();
    const name = nameOf(`do_${what}`);
    monitoring.addError(name, { ...about(name, 'api'), error: 'not_available' });
  });
