import { memo } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { sanitizeForRegExp } from '../../core/text/stringUtils';
import './HighlightedText.css';

interface HighlightedTextProps {
  text?: string;
  /** What was searched for: found in any case, and taken literally. */
  highlight?: string;
  /** A pattern, in place of the search text. */
  highlightRegExp?: string;
  className?: string;
  isTextLink?: boolean;
}

/** A text with all that matches a search marked in it. */
export const HighlightedText = memo(function HighlightedText({
  text = '',
  highlight = '',
  highlightRegExp = '',
  className = '',
  isTextLink = false,
}: HighlightedTextProps) {
  // As searches take them: every "i" is the same letter, with a dot or without, and "ß" is "ss".
  const pattern =
    highlightRegExp ||
    sanitizeForRegExp(highlight)
      .replace(/[iıİ]\u0307?/gi, '[iıİ]\u0307?')
      .replace(/ss|[ßẞ]/gi, '(?:ss|[ßẞ])');
  const pieces = text && pattern ? split(text, pattern) : undefined;
  return (
    <span className={classNames('highlighted-text', className)} title={text}>
      {pieces
        ? pieces.map((piece, index) => (
            <span
              key={index}
              className={index % 2 ? classNames('highlight', isTextLink && 'm-link') : undefined}
            >
              {piece}
            </span>
          ))
        : text}
    </span>
  );
});

/** Plain and matching pieces by turns; the first and the last are plain, and may be empty. */
function split(text: string, pattern: string) {
  const expression = compile(pattern);
  if (!expression) return undefined;
  const pieces: string[] = [];
  let end = 0;
  for (const { 0: match, index } of text.matchAll(expression)) {
    if (!match) break;
    pieces.push(text.slice(end, index), match);
    end = index + match.length;
  }
  return [...pieces, text.slice(end)];
}

function compile(pattern: string) {
  try {
    return new RegExp(pattern, 'gim');
  } catch (error) {
    console.error(error);
    return undefined;
  }
}
