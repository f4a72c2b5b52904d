import { crashReports } from './crash-reports';
import { monitoring } from './monitoring';

/** A fault of the app's own code that the learner need not see. Reporting never fails. */
export function reportProblem(source: string, error: unknown) {
  if (__DEV__) console.error(source, error);
  monitoring.addError('app_problem', { error, service: 'app', source });
  crashReports.recordThrown(error, 'error', { source });
}
