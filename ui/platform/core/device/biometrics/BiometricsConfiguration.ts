/** What biometrics may be used for. */
export const BIOMETRIC_TYPES = {
  AUTHENTICATION: 'AUTHENTICATION',
  SIGNATURE: 'SIGNATURE',
} as const;

/** The service's record of this phone's biometrics, as stored on the device: one record for all users. */
export interface BiometricsConfiguration {
  id?: number | string;
  enabled: boolean;
  /** What biometrics may be used for: values of `BIOMETRIC_TYPES`. */
  supportedTypes?: string[];
  /** The account that the record belongs to. */
  accountId?: string;
  /** Whether biometrics are disabled because the enrolled fingerprints have changed. */
  disabledByTechIssues?: boolean;
  [field: string]: unknown;
}
