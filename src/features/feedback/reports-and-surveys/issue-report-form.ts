import { REPORT_FEATURE } from '#/constants/tracking';
import { appVersion, deviceModel, osName, osVersion } from '#/platform/device';
import { addFile, type FormFile } from '#/platform/files/form-file';
import { GlobalVariable } from '#/services/global-variable';
import { reportProblem } from '#/services/problems';

/** Where in the app the learner was. */
export interface Origin {
  screen?: string;
  feature?: string;
}

/** The problem that the learner has chosen and described, and the screen where they did so. */
export interface Problem extends Origin {
  issue: string;
  description: string;
  /** The screenshot's address. */
  screenShot?: string | null;
}

interface ProblemReport extends Problem {
  kind: 'problem';
  /** The address of the learner's last take. */
  audio?: string;
  addon?: unknown;
}

interface SurveyAnswer extends Origin {
  kind: 'survey';
  /** The options in the order in which the learner has ticked them. */
  issues: string[];
}

interface FreeComment {
  kind: 'comment';
  picture?: Omit<FormFile, 'name'>;
}

/** What a learner tells the makers of the app. All three kinds are sent to the same path. */
export type IssueReport = (ProblemReport | SurveyAnswer | FreeComment) & { description: string };

/** An `IssueReport` as form data. Each kind of report has its own fields, in its own order. */
export type IssueReportForm = FormData;

type Parts = Record<string, string | FormFile | undefined>;

/** Returns the `issue_user` field: the learner's description, the device and the screen, as JSON. */
const issueUser = (
  { description, screen, feature }: Origin & { description: string },
  details: object,
) =>
  JSON.stringify({
    description,
    os: `${osName} ${osVersion}`,
    device: deviceModel,
    version: appVersion,
    screen,
    feature,
    ...details,
  });

/**
 * Makes a file from the address of a picture. In browsers the address contains no file name, so the file is
 * named after its type.
 */
function pictureFile(uri: string, type: string): FormFile {
  const isNameless = /^(data|blob):/.test(uri);
  const name = isNameless ? type.replace('/', '.') : uri.slice(uri.lastIndexOf('/') + 1);
  return { uri, type, name };
}

const evidenceOf = ({ screenShot }: Problem) =>
  screenShot ? pictureFile(screenShot, 'image/jpeg') : undefined;

/** Returns the form fields of a problem report to the speaking club's server. */
export const problemParts = (problem: Problem): Parts => ({
  file_evidence: evidenceOf(problem),
  issue_user: issueUser(problem, { issue: problem.issue }),
});

function partsOf(report: IssueReport): Parts {
  const { deviceId, maxPingUrl, maxPingSocket } = GlobalVariable;
  const pings = { ping_url: String(maxPingUrl), ping_socket: String(maxPingSocket) };

  switch (report.kind) {
    case 'problem':
      return {
        file_evidence: evidenceOf(report),
        ...pings,
        product: 'KV',
        device_id: deviceId,
        issue_user: issueUser(report, {
          issue: report.issue,
          addon_audio: report.audio ?? null,
          addon_text: report.addon ? JSON.stringify(report.addon) : undefined,
        }),
      };
    case 'survey':
      return {
        product: 'KV',
        issue_user: issueUser(report, { issue: null, issues: report.issues, device_id: deviceId }),
        ...pings,
      };
    case 'comment':
      return {
        file_evidence: report.picture
          ? pictureFile(report.picture.uri, report.picture.type)
          : 'null',
        ...pings,
        issue_user: issueUser(
          { ...report, screen: 'CA_NHAN', feature: REPORT_FEATURE.gop_y },
          { issue: null },
        ),
      };
  }
}

export const buildIssueReportForm = (report: IssueReport): Promise<IssueReportForm> =>
  formOf(partsOf(report));

export async function formOf(parts: Parts) {
  const form = new FormData();
  for (const [name, part] of Object.entries(parts)) {
    if (typeof part === 'string') form.append(name, part);
    // If a picture can't be read, what the learner has written is still sent.
    else if (part) await addFile(form, name, part).catch((error) => reportProblem(name, error));
  }
  return form;
}
