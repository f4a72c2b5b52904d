import { SCREEN_NAME } from '#/constants/route-names';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { monitoring } from '#/services/monitoring';
import { trackPress } from '#/services/tracking';

const service = DD_RUM_SERVICE.AUTH;

/**
 * Reports to analytics and monitoring what the learner does on the screen where they enter a code from their
 * phone.
 */
export const codeReport = {
  press: (widget_name: string) => trackPress('type_OTP', widget_name),
  step: (name: string, attributes?: object) =>
    monitoring.addAction(name, { service, ...attributes }),
  failure: (name: string, attributes?: object) =>
    monitoring.addError(`${SCREEN_NAME.CONFIRM_OTP_SCREEN}_${name}`, {
      source: 'custom',
      detail: name,
      service,
      ...attributes,
    }),
};
