import { api } from '#/services/http/client';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

export type CertificateTestStatus =
  'ENABLE' | 'RE_TEST' | 'COMPLETED' | 'DISABLED_PROGRESS' | 'DISABLED' | (string & {});

export interface CertificateTest {
  test_id: Id;
  title?: string;
  description?: string;
  thumbnail?: string;
  status?: CertificateTestStatus;
  /** Of the result, once the test is passed. */
  summary_id?: Id;
}

export interface CertificateTestList {
  groups?: { title?: string; tests?: CertificateTest[] }[];
  has_test_result?: boolean;
}

/** A topic of the communication road whose lessons open a test. */
export interface SuggestedTopic {
  topic_id: Id;
  name?: string;
  thumbnail?: string;
}

/** Why a test is still shut. */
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
  /** The learner's own level. */
  rank_current?: boolean;
  level_title?: string;
  level_description?: string;
  /** In percent. */
  progress?: number;
  elements?: CertificateCondition[];
  /** The picture, without a name on it. */
  certificate?: string;
  user_name?: string;
  /** It isn't earned yet. */
  is_disabled?: boolean;
  /** Of the conditions. */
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

/** The server takes a new name once for each certificate. */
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
