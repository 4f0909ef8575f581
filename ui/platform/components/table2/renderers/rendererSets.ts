import * as actionRenderers from './actionRenderers';
import * as fieldRenderers from './fieldRenderers';
import * as viewRenderers from './viewRenderers';

/** The renderers that a grid table offers for its columns. */
export const gridTableRenderers = { ...viewRenderers, ...actionRenderers, ...fieldRenderers };
