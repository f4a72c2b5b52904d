import { api } from '#/services/http/client';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

/**
 * Whether the learner can take a test, and how it went. `DISABLED_PROGRESS` tests are locked, but a press on
 * one explains why. @public
 */
export type CertificateTestStatus =
  'ENABLE' | 'RE_TEST' | 'COMPLETED' | 'DISABLED_PROGRESS' | 'DISABLED' | (string & {});

export interface CertificateTest {
  test_id: Id;
  title?: string;
  description?: string;
  thumbnail?: string;
  status?: CertificateTestStatus;
  /** The id of the test's result. Absent until the learner has passed. */
  summary_id?: Id;
}

export interface CertificateTestList {
  groups?: { title?: string; tests?: CertificateTest[] }[];
  has_test_result?: boolean;
}

/** A topic of the communication road whose lessons help to unlock a test. */
export interface SuggestedTopic {
  topic_id: Id;
  name?: string;
  thumbnail?: string;
}

/** The content of the window that explains why a test is locked. */
export interface TestLockPopup {
  title?: string;
  description?: string;
  communicate_topics?: SuggestedTopic[];
}

export interface CertificateCondition {
  icon?: string;
  title?: string;
  description?: string;
  unit?: string;
  current_quantity?: number;
  total_quantity?: number;
}

export interface LevelCertificate {
  /** Whether this is the learner's current level. */
  rank_current?: boolean;
  level_title?: string;
  level_description?: string;
  /** How much of the conditions is done, in percent. */
  progress?: number;
  elements?: CertificateCondition[];
  /** Address of the certificate's picture, which leaves space for the name. */
  certificate?: string;
  user_name?: string;
  /** True until the learner has earned the certificate. */
  is_disabled?: boolean;
  /** The heading above the conditions. */
  title?: string;
}

export interface LevelCertificateList {
  description_banner?: string;
  certificates?: LevelCertificate[];
}

export const getListCertificate = request('GET_LIST_CERTIFICATE', {
  send: () => api.get<CertificateTestList>('/level_test/tests'),
  shape: (v) => v.object({ groups: v.optional(v.array(v.object({ tests: records(v) }))) }),
});

export const getTestLock = request('GET_TEST_LOCK', {
  send: (data: { test_id: Id }) => api.get<TestLockPopup>('/level_test/progress_lock_popup', data),
  shape: (v) => v.object({ communicate_topics: records(v) }),
});

/** Changes the name on a certificate. The server accepts one change for each certificate. */
export const changeNameCertificate = request('CHANGE_NAME_CERTIFICATE', {
  isChange: true,
  changes: 'name on certificates',
  send: (data: { name: string; level?: string }) => api.put('/level_test/certificate_name', data),
});

export const requestTestLevelCertificates = request('REQUEST_TEST_LEVEL_CERTIFICATES', {
  tellsOf: 'name on certificates',
  send: () => api.get<LevelCertificateList>('/level_test/level_certificates'),
  shape: (v) => v.object({ certificates: records(v) }),
});
