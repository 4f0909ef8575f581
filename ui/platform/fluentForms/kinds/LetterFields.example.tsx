import { drawKinds } from './drawKinds.example';
import { FIELD_KINDS } from './fieldKinds';

export const Letters = () => drawKinds(FIELD_KINDS.richText);
