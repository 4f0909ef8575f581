import type { FieldComponent } from '../frame/fieldContract';
import type { KindsOf, KindsPart } from './fieldKinds';

/** The components for a group of field types whose code is loaded together, by the field's type. */
export type Renderers<Part extends KindsPart> = Partial<Record<KindsOf<Part>, FieldComponent>>;
