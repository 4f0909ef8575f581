import { drawKinds } from './drawKinds.example';
import { FIELD_KINDS } from './fieldKinds';

export const IdentityNumbersAndPasswords = () => drawKinds(FIELD_KINDS.identity);
