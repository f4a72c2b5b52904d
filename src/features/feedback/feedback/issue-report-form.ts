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

interface ProblemReport extends Origin {
  kind: 'problem';
  issue: string;
  /** The screenshot's address. */
  screenShot?: string | null;
  /** The address of the learner's last recording. */
  audio?: string;
  addon?: unknown;
}

interface SurveyAnswer extends Origin {
  kind: 'survey';
  /** In the order in which they were ticked. */
  issues: string[];
}

interface FreeComment {
  kind: 'comment';
  picture?: Omit<FormFile, 'name'>;
}

/** What a learner tells the makers. All three kinds travel to the same address. */
export type IssueReport = (ProblemReport | SurveyAnswer | FreeComment) & { description: string };

/** An `IssueReport` as the server takes it: each kind has its own parts, in its own order. */
export type IssueReportForm = FormData;

type Parts = Record<string, string | FormFile | undefined>;

/** A browser holds a picture in an address that names no file. */
function pictureFile(uri: string, type: string): FormFile {
  const isNameless = /^(data|blob):/.test(uri);
  const name = isNameless ? type.replace('/', '.') : uri.slice(uri.lastIndexOf('/') + 1);
  return { uri, type, name };
}

function partsOf(report: IssueReport): Parts {
  const { deviceId, maxPingUrl, maxPingSocket } = GlobalVariable;
  const pings = { ping_url: String(maxPingUrl), ping_socket: String(maxPingSocket) };
  const issueUser = ({ screen, feature }: Origin, details: object) =>
    JSON.stringify({
      description: report.description,
      os: `${osName} ${osVersion}`,
      device: deviceModel,
      version: appVersion,
      screen,
      feature,
      ...details,
    });

  switch (report.kind) {
    case 'problem':
      return {
        file_evidence: report.screenShot ? pictureFile(report.screenShot, 'image/jpeg') : undefined,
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
          { screen: 'CA_NHAN', feature: REPORT_FEATURE.gop_y },
          { issue: null },
        ),
      };
  }
}

export async function buildIssueReportForm(report: IssueReport): Promise<IssueReportForm> {
  const form = new FormData();
  for (const [name, part] of Object.entries(partsOf(report))) {
    if (typeof part === 'string') form.append(name, part);
    // The learner's words are worth sending without a picture that can't be read.
    else if (part) await addFile(form, name, part).catch((error) => reportProblem(name, error));
  }
  return form;
}
