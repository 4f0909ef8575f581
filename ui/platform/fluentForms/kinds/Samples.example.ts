import type { KindsOf, KindsPart } from './fieldKinds';

export interface Sample {
  value?: unknown;
  uiTypeProps?: Record<string, unknown>;
}

/** Fields of one part for the gallery, by kind. */
export type Samples<Part extends KindsPart> = Partial<Record<KindsOf<Part>, Sample>>;
