import { createDrawingSanitizer } from '../../core/dom/sanitizeHtml';
import { isServiceAddress } from '../../core/http/serviceAddress';
import { randomString } from '../../core/text/stringUtils';
import { loadPart } from '../../runtime/loaders/loadPart';

export interface Drawing {
  markup: string;
  /** As wide as it would like to be, in px. */
  width: number;
}

/** Loaded with the first diagram, and asked for again where that has failed. */
async function loadRenderer() {
  const { default: mermaid } = await loadPart(import('mermaid'));
  // Labels are text, and a click runs nothing.
  mermaid.initialize({
    startOnLoad: false,
    securityLevel: 'strict',
    // The one that makes all colours from the few that the style sheet gives.
    theme: 'base',
    fontFamily: getComputedStyle(document.body).fontFamily,
  });
  return mermaid;
}

let sanitize: ((svg: string) => string) | undefined;

/** Turns a diagram's source into a drawing that is harmless, for a place of this width. */
export async function drawDiagram(source: string, availableWidth?: number): Promise<Drawing> {
  const mermaid = await loadRenderer();
  // Ids of its own: of two equal drawings, one could otherwise take its colours from the other.
  const id = `diagram-${randomString()}`;
  const { svg, width } = await mermaid.render(id, source, { availableWidth });
  sanitize ??= createDrawingSanitizer(isServiceAddress);
  return { markup: sanitize(svg), width };
}
