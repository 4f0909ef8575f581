import type { Renderers } from '../Renderers';

export const renderers: Renderers<'dated'> = {};
