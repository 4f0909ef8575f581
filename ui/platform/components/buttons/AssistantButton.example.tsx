/*
 * Shows `AIButton` in three sizes and disabled, with a label and as an icon alone. Without
 * `label`, the localized default text appears.
 */
import { AIButton } from './AIButton';
import { Row } from './exampleLayout';

export const Sizes = () => (
  <Row>
    <AIButton size="SMALL" label="Summarize" />
    <AIButton />
    <AIButton size="LARGE" label="Ask about this report" />
    <AIButton isDisabled label="Summarize" />
  </Row>
);

export const IconsAlone = () => (
  <Row>
    <AIButton isIconOnly size="SMALL" />
    <AIButton isIconOnly />
    <AIButton isIconOnly size="LARGE" />
    <AIButton isIconOnly isDisabled />
  </Row>
);
