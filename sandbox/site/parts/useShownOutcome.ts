import { useEffect, useRef, useState } from 'react';
import { focusField } from '../../../ui/platform/components/formControls/control/focusField';
import type { FluentFormHandle } from '../../../ui/platform/fluentForms/view/useScrollToWidget';

/** What the site's header covers, in px. */
const HEADER_HEIGHT = 64;

/**
 * Leads to what has become of a described form that is longer than the window: to the first field that is
 * wrong, or to the messages above the sections.
 */
export function useShownOutcome() {
  const layout = useRef<FluentFormHandle>(null);
  const [outcomes, setOutcomes] = useState(0);
  // Once the fields are drawn with what is wrong.
  useEffect(() => {
    if (!outcomes) return;
    const sections = document.querySelector('.l-anchor-links__sections');
    const wrong = sections?.querySelector('[aria-invalid=true]');
    // A page on which the messages can be seen stays where it is.
    const { top = 0 } = sections?.getBoundingClientRect() ?? {};
    if (wrong) focusField(wrong);
    else if (top < HEADER_HEIGHT) layout.current?.scrollToTop();
  }, [outcomes]);
  return { layout, showOutcome: () => setOutcomes((count) => count + 1) };
}
