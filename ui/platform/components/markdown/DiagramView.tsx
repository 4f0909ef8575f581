import { localize } from '@tovu/i18n';
import { type CSSProperties, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { createDrawingSanitizer } from '../../core/dom/sanitizeHtml';
import { isServiceAddress } from '../../core/http/serviceAddress';
import { randomString } from '../../core/text/stringUtils';
import { getErrorMessage, isLoadFailure } from '../../runtime/loaders/isLoadFailure';
import { loadPart } from '../../runtime/loaders/loadPart';
import { LoadFailure } from '../messages/LoadFailure';
import { useScrollerTabIndex } from '../popups/useScrollerTabIndex';
import './DiagramView.css';
import './texts';

/** How long a text that arrives in pieces may pause before it is drawn, in ms. */
const PAUSE = 300;
/** How long a text may be no diagram yet, in ms. */
const PATIENCE = 1500;

interface DiagramViewProps {
  /** The source. While it grows, the last drawing stays. */
  text: string;
}

/** A diagram that an agent has described. */
export function DiagramView({ text }: DiagramViewProps) {
  const place = useRef<HTMLPreElement>(null);
  const isFirst = useRef(true);
  const [drawing, setDrawing] = useState<Drawing>();
  const [error, setError] = useState('');
  const [isMissing, setIsMissing] = useState(false);

  useEffect(() => {
    if (isMissing) return undefined;
    let isCurrent = true;
    let timer: ReturnType<typeof setTimeout>;
    const draw = async () => {
      try {
        const next = await drawDiagram(text, getInnerWidth(place.current));
        if (!isCurrent) return;
        setDrawing(next);
        setError('');
      } catch (failure) {
        if (!isCurrent) return;
        // The text can be right: what draws it did not arrive.
        if (isLoadFailure(failure)) setIsMissing(true);
        else
          timer = setTimeout(
            () => setError(`Diagram error: ${getErrorMessage(failure)}`),
            PATIENCE,
          );
      }
    };
    // Most texts are whole from the beginning.
    timer = setTimeout(draw, isFirst.current ? 0 : PAUSE);
    isFirst.current = false;
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [text, isMissing]);

  useLayoutEffect(() => {
    if (!place.current) return;
    if (error) place.current.textContent = error;
    else place.current.innerHTML = drawing?.markup ?? '';
  }, [drawing, error]);

  const style: CSSProperties & Record<`--${string}`, string> = {
    '--diagram-width': `${drawing?.width ?? 0}px`,
  };
  return (
    <>
      {isMissing && (
        <LoadFailure text="core.diagramNotLoaded" onTryAgain={() => setIsMissing(false)} />
      )}
      {/* biome-ignore lint/a11y/useSemanticElements: it is the renderer's own kind of block. */}
      <pre
        ref={place}
        className={classNames('mermaid', error && 'm-failed')}
        role="figure"
        aria-label={localize('core.diagram')}
        aria-busy={!drawing && !error}
        tabIndex={useScrollerTabIndex(place)}
        style={style}
        hidden={isMissing}
      />
    </>
  );
}

/** Without the padding, which is the same on both sides. Nothing while it isn't laid out. */
const getInnerWidth = (element: HTMLElement | null) =>
  element?.clientWidth
    ? element.clientWidth - 2 * Number.parseFloat(getComputedStyle(element).paddingLeft)
    : undefined;

interface Drawing {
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
async function drawDiagram(source: string, availableWidth?: number): Promise<Drawing> {
  const mermaid = await loadRenderer();
  // Ids of its own: of two equal drawings, one could otherwise take its colours from the other.
  const id = `diagram-${randomString()}`;
  const { svg, width } = await mermaid.render(id, source, { availableWidth });
  sanitize ??= createDrawingSanitizer(isServiceAddress);
  return { markup: sanitize(svg), width };
}
