import type { FieldComponent } from '../frame/fieldContract';
import type { KindsOf, KindsPart } from './fieldKinds';

/** The renderers of one part of the code, by the kind of field. */
export type Renderers<Part extends KindsPart> = Partial<Record<KindsOf<Part>, FieldComponent>>;
