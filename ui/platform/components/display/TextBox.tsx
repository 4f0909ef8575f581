import { localize } from '@tovu/i18n';
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { WindowResizeService } from '../../core/dom/WindowResizeService';
import { InlineButton } from '../buttons/InlineButton';
import { HighlightedText } from './HighlightedText';
import './TextBox.css';
import './texts';

/** Texts of at least this height can be collapsed, in px. */
const FOLDING_HEIGHT = 80;

interface TextBoxProps {
  value?: string;
  /** The search text that is highlighted. */
  highlight?: string;
  isAllowCollapse?: boolean;
}

/** A text that is collapsed to its beginning if it is long. */
export function TextBox({ value = '', highlight, isAllowCollapse = true }: TextBoxProps) {
  const [isExpandable, setIsExpandable] = useState(true);
  const [isExpanded, setIsExpanded] = useState(false);
  const body = useRef<HTMLDivElement>(null);

  const measure = useCallback(() => {
    // The scroll height includes the lines that a collapsed text hides.
    const height = body.current?.firstElementChild?.scrollHeight ?? 0;
    setIsExpandable(isAllowCollapse && height >= FOLDING_HEIGHT);
  }, [isAllowCollapse]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the height depends on the text.
  useLayoutEffect(measure, [measure, value]);
  useEffect(() => {
    WindowResizeService.onBreakpointChange(measure);
    return () => WindowResizeService.offBreakpointChange(measure);
  }, [measure]);

  const isFolded = isAllowCollapse && !isExpanded;
  return (
    <div className={classNames('c-details-box', isExpandable && 'm-hidden-details')}>
      <span className={classNames('c-details-box__wrap', isFolded && 'm-hidden-details')}>
        <div className="c-details-box__body" ref={body}>
          <HighlightedText text={value} highlight={highlight} />
          {isExpandable && (
            <div className="c-details-box__toggle">
              <InlineButton onClick={() => setIsExpanded(!isExpanded)}>
                {localize(isExpanded ? 'actions.showLess' : 'actions.showMore')}
              </InlineButton>
            </div>
          )}
        </div>
      </span>
    </div>
  );
}
