import { useEffect, useState } from 'react';
import { SECTION_HIGHLIGHT_DURATION } from '../LibraryConstants';

const NONE = -1;

/** The index of the highlighted section, which is -1 again after a short time. */
export function useHighlightedSection() {
  const [highlightedSectionIndex, setHighlightedSectionIndex] = useState(NONE);
  useEffect(() => {
    if (highlightedSectionIndex < 0) return undefined;
    const timer = setTimeout(() => setHighlightedSectionIndex(NONE), SECTION_HIGHLIGHT_DURATION);
    return () => clearTimeout(timer);
  }, [highlightedSectionIndex]);
  return { highlightedSectionIndex, setHighlightedSectionIndex };
}

/** Highlights a single section for a short time. */
export function useSectionHighlight() {
  const { highlightedSectionIndex, setHighlightedSectionIndex } = useHighlightedSection();
  return {
    isSectionHighlighted: highlightedSectionIndex !== NONE,
    setSectionToHighlight: () => setHighlightedSectionIndex(0),
  };
}
