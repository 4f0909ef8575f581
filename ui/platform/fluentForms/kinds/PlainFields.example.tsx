import { drawKinds } from './drawKinds.example';
import { FIELD_KINDS } from './fieldKinds';

export const PlainFields = () => drawKinds([...FIELD_KINDS.plain, ...FIELD_KINDS.numbers]);
