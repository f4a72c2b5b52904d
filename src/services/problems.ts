import { crashReports } from './crash-reports';
import { monitoring } from './monitoring';

/** Reports an error in the app's own code that the learner needn't see. It never throws. */
export function reportProblem(source: string, error: unknown) {
  if (__DEV__) console.error(source, error);
  monitoring.addError('app_problem', { error, service: 'app', source });
  crashReports.recordThrown(error, 'error', { source });
}
