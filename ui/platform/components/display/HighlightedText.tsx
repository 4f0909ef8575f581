import { memo } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { sanitizeForRegExp } from '../../core/text/stringUtils';
import './HighlightedText.css';

interface HighlightedTextProps {
  text?: string;
  /** The search text, found regardless of upper and lower case. It isn't a regular expression. */
  highlight?: string;
  /** A regular expression whose matches are highlighted, instead of the search text. */
  highlightRegExp?: string;
  className?: string;
  isTextLink?: boolean;
}

/** A text in which all matches of a search are highlighted. */
export const HighlightedText = memo(function HighlightedText({
  text = '',
  highlight = '',
  highlightRegExp = '',
  className = '',
  isTextLink = false,
}: HighlightedTextProps) {
  // Matches as searches do: "i" is the same with and without a dot, and "ß" is the same as "ss".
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

/** Splits a text into plain and matching parts. Parts with an odd index are matches. */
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
