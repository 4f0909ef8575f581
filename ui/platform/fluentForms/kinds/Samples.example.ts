import type { KindsOf, KindsPart } from './fieldKinds';

export interface Sample {
  value?: unknown;
  uiTypeProps?: Record<string, unknown>;
}

/** Sample fields for the gallery, from one part of the code, by the kind of field. */
export type Samples<Part extends KindsPart> = Partial<Record<KindsOf<Part>, Sample>>;
