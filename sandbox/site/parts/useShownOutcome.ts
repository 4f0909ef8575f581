import { useEffect, useRef, useState } from 'react';
import { focusField } from '../../../ui/platform/components/formControls/control/focusField';
import type { FluentFormHandle } from '../../../ui/platform/fluentForms/view/useScrollToWidget';
import './useShownOutcome.css';

/** The height of the site's header, in px. */
const HEADER_HEIGHT = 64;

/** Matches messages about a failure in sections that have messages of their own. */
const FAILURE = '.site-form-messages .m-error';

/**
 * For a form that is longer than the window: scrolls to the first invalid field or section after sending, or
 * to the messages above the sections. After saving, users stay where they are, and the message comes to them.
 */
export function useShownOutcome<Layout extends { scrollToTop(): void } = FluentFormHandle>() {
  const layout = useRef<Layout>(null);
  const [outcome, setOutcome] = useState<{ isSaved: boolean }>();
  // Runs after rendering, since only then the invalid fields are marked.
  useEffect(() => {
    if (!outcome) return;
    // Set here, and not by the message's own class: the message about an earlier save is still there for a
    // moment, and the page can't scroll to messages that stick.
    document
      .querySelector('.l-anchor-links__inline-messages')
      ?.toggleAttribute('data-saved', outcome.isSaved);
    if (outcome.isSaved) return;
    const sections = document.querySelector('.l-anchor-links__sections');
    const wrong = sections?.querySelector(`[aria-invalid=true], ${FAILURE}`);
    // Scrolls to the messages only if they aren't visible yet.
    const { top = 0 } = sections?.getBoundingClientRect() ?? {};
    if (wrong) focusField(wrong);
    else if (top < HEADER_HEIGHT) layout.current?.scrollToTop();
  }, [outcome]);
  return { layout, showOutcome: (isSaved = false) => setOutcome({ isSaved }) };
}
