import { localize } from '@tovu/i18n';
import { type CSSProperties, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { createSvgSanitizer } from '../../core/dom/sanitizeHtml';
import { isServiceAddress } from '../../core/http/serviceAddress';
import { randomString } from '../../core/text/stringUtils';
import { getErrorMessage, isLoadFailure } from '../../runtime/loaders/isLoadFailure';
import { loadPart } from '../../runtime/loaders/loadPart';
import { LoadFailure } from '../messages/LoadFailure';
import { useScrollerTabIndex } from '../popups/useScrollerTabIndex';
import './DiagramView.css';
import './texts';

/** How long a growing text has to pause before its diagram is rendered, in ms. */
const PAUSE = 300;
/** How long a text can be an invalid diagram before the error is shown, in ms. */
const PATIENCE = 1500;

interface DiagramViewProps {
  /** The source of the diagram. While the source grows, the last diagram stays visible. */
  text: string;
}

/** A diagram that a chat agent has described as text. */
export function DiagramView({ text }: DiagramViewProps) {
  const place = useRef<HTMLPreElement>(null);
  const isFirst = useRef(true);
  const [rendering, setRendering] = useState<Rendering>();
  const [error, setError] = useState('');
  const [isMissing, setIsMissing] = useState(false);

  useEffect(() => {
    if (isMissing) return undefined;
    let isCurrent = true;
    let timer: ReturnType<typeof setTimeout>;
    const renderText = async () => {
      try {
        const next = await renderDiagram(text, getInnerWidth(place.current));
        if (!isCurrent) return;
        setRendering(next);
        setError('');
      } catch (failure) {
        if (!isCurrent) return;
        // If the code that renders diagrams couldn't be loaded, the diagram's text may still be valid.
        if (isLoadFailure(failure)) setIsMissing(true);
        else
          timer = setTimeout(
            () => setError(`Diagram error: ${getErrorMessage(failure)}`),
            PATIENCE,
          );
      }
    };
    // The first diagram is rendered at once, since most texts are complete from the beginning.
    timer = setTimeout(renderText, isFirst.current ? 0 : PAUSE);
    isFirst.current = false;
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [text, isMissing]);

  useLayoutEffect(() => {
    if (!place.current) return;
    if (error) place.current.textContent = error;
    else place.current.innerHTML = rendering?.markup ?? '';
  }, [rendering, error]);

  const style: CSSProperties & Record<`--${string}`, string> = {
    '--diagram-width': `${rendering?.width ?? 0}px`,
  };
  return (
    <>
      {isMissing && (
        <LoadFailure text="core.diagramNotLoaded" onTryAgain={() => setIsMissing(false)} />
      )}
      {/* biome-ignore lint/a11y/useSemanticElements: the library for diagrams renders into a `pre` element. */}
      <pre
        ref={place}
        className={classNames('mermaid', error && 'm-failed')}
        role="figure"
        aria-label={localize('core.diagram')}
        aria-busy={!rendering && !error}
        tabIndex={useScrollerTabIndex(place)}
        style={style}
        hidden={isMissing}
      />
    </>
  );
}

/** The width without the padding, which is equal on both sides. `undefined` without a layout. */
const getInnerWidth = (element: HTMLElement | null) =>
  element?.clientWidth
    ? element.clientWidth - 2 * Number.parseFloat(getComputedStyle(element).paddingLeft)
    : undefined;

interface Rendering {
  markup: string;
  /** The diagram's natural width, in px. */
  width: number;
}

/** Loads the library for diagrams when it is first needed, and again after a failure. */
async function loadRenderer() {
  const { default: mermaid } = await loadPart(import('mermaid'));
  // "strict" shows labels as plain text, and lets clicks run no scripts.
  mermaid.initialize({
    startOnLoad: false,
    securityLevel: 'strict',
    // The diagrams' theme, which derives all colours from the few in the style sheet.
    theme: 'base',
    fontFamily: getComputedStyle(document.body).fontFamily,
  });
  return mermaid;
}

let sanitize: ((svg: string) => string) | undefined;

/** Converts a diagram's source to sanitized SVG that fits the given width. */
async function renderDiagram(source: string, availableWidth?: number): Promise<Rendering> {
  const mermaid = await loadRenderer();
  // Unique ids, since a diagram could otherwise take its colours from an equal one.
  const id = `diagram-${randomString()}`;
  const { svg, width } = await mermaid.render(id, source, { availableWidth });
  sanitize ??= createSvgSanitizer(isServiceAddress);
  return { markup: sanitize(svg), width };
}
