/*
 * Adds the diagram texts; `markdown.test.tsx` expects the second word for word.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { diagram: 'Diagram', diagramNotLoaded: 'The diagram couldn’t be loaded.' },
});
