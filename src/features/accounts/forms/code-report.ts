/*
 * Sends presses on the code screen to analytics, and its steps and failures to monitoring, where
 * both carry the same service.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import { DD_RUM_SERVICE, GESTURE, WIDGET } from '#/constants/tracking';
import { monitoring } from '#/services/monitoring';
import { trackingData } from '#/services/tracking';

const service = DD_RUM_SERVICE.AUTH;

/** What analytics and monitoring learn of the screen that takes a code from the phone. */
export const codeReport = {
  press: (widget_name: string) =>
    trackingData({
      screen_name: 'type_OTP',
      gesture: GESTURE.TAP,
      widget_type: WIDGET.BUTTON,
      widget_name,
    }),
  // The attributes are spread last, so a `service` among them replaces the one set here.
  step: (name: string, attributes?: object) =>
    monitoring.addAction(name, { service, ...attributes }),
  // A failure called `timeout` is recorded under the screen's name, an underscore and `timeout`,
  // with the bare name in `detail`.
  failure: (name: string, attributes?: object) =>
    monitoring.addError(`${SCREEN_NAME.CONFIRM_OTP_SCREEN}_${name}`, {
      source: 'custom',
      detail: name,
      service,
      ...attributes,
    }),
};
