/** What biometrics may be used for. */
export const BIOMETRIC_TYPES = {
  AUTHENTICATION: 'AUTHENTICATION',
  SIGNATURE: 'SIGNATURE',
} as const;

/** The service's record of this phone's biometrics, as the device keeps it: one, not one a user. */
export interface BiometricsConfiguration {
  id?: number | string;
  enabled: boolean;
  /** Values of `BIOMETRIC_TYPES`. */
  supportedTypes?: string[];
  /** Whose it is. */
  accountId?: string;
  /** Turned off because the enrolled fingerprints have changed. */
  disabledByTechIssues?: boolean;
  [field: string]: unknown;
}
