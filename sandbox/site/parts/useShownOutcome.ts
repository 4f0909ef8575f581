import { useEffect, useRef, useState } from 'react';
import { focusField } from '../../../ui/platform/components/formControls/control/focusField';
import type { FluentFormHandle } from '../../../ui/platform/fluentForms/view/useScrollToWidget';

/** What the site's header covers, in px. */
const HEADER_HEIGHT = 64;

/** Marks why a form couldn't be saved, for sections that each have one of their own. */
const FAILURE = '.site-form-messages .m-error';

/**
 * Leads to what has become of a form that is longer than the window: to the first field or section that
 * is wrong, or to the messages above the sections.
 */
export function useShownOutcome<Layout extends { scrollToTop(): void } = FluentFormHandle>() {
  const layout = useRef<Layout>(null);
  const [outcomes, setOutcomes] = useState(0);
  // Once the fields are drawn with what is wrong.
  useEffect(() => {
    if (!outcomes) return;
    const sections = document.querySelector('.l-anchor-links__sections');
    const wrong = sections?.querySelector(`[aria-invalid=true], ${FAILURE}`);
    // A page on which the messages can be seen stays where it is.
    const { top = 0 } = sections?.getBoundingClientRect() ?? {};
    if (wrong) focusField(wrong);
    else if (top < HEADER_HEIGHT) layout.current?.scrollToTop();
  }, [outcomes]);
  return { layout, showOutcome: () => setOutcomes((count) => count + 1) };
}
