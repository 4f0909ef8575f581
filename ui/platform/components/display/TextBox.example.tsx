/*
 * Shows the text components with sample content: a folding note, search results with highlights,
 * markup from a string, and a sentence with components in its placeholders.
 */
import { HighlightedText } from './HighlightedText';
import { HtmlContent } from './HtmlContent';
import { Template } from './Template';
import { TextBox } from './TextBox';

/**
 * Long enough to pass the 80 px from which `TextBox` folds, at the width of 420 px used below.
 */
const NOTE =
  'Søren swapped his Friday shift with Zoë and will cover the early delivery on Monday. The keys of the back door are at the reception. Please tell the driver to use the north gate, since the south gate is closed for repairs until the 17th. Whoever locks up on Thursday also sets the alarm and leaves the list of missing parts on the desk in the office, so that the morning shift can order them before nine.';

export const FoldedText = () => (
  <div style={{ maxWidth: 420 }}>
    <TextBox value={NOTE} highlight="gate" />
  </div>
);

/**
 * The search text "pay" differs in case from "Payroll", and the second result adds the link look.
 */
export const SearchResult = () => (
  <div style={{ display: 'grid', gap: 8 }}>
    <HighlightedText text="Amélie Noël, Payroll (Lyon)" highlight="pay" />
    <HighlightedText text="Pay statement of July 15" highlight="statement" isTextLink />
  </div>
);

/**
 * Mixes formatting tags, an entity and a script element, to show which parts of foreign markup
 * remain.
 */
export const OutsideMarkup = () => (
  <HtmlContent content="Your plan <b>Family &amp; Care</b> renews on <i>January 1</i>.<script>alert(1)</script>" />
);

export const TextWithPlaces = () => (
  <p>
    <Template template="{name} asked for {amount} of leave.">
      <Template.Parameter name="name">
        <strong>Bram Ødegård</strong>
      </Template.Parameter>
      <Template.Parameter name="amount">2.5 days</Template.Parameter>
    </Template>
  </p>
);
