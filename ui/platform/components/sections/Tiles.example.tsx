/*
 * Shows five resizable tiles whose sizes the layout stores itself, since isControlledSectionSize
 * isn't set. Tiles start one column wide, so two columns hold them as 2, 2 and 1, and three
 * columns as 3 and 2.
 */
import { TextInputControl } from '../formControls/inputs/TextInputControl';
import { OneColumnLayout } from '../landing/OneColumnLayout';
import { LayoutColumns } from '../layout/LayoutColumns';
import { AnchorLinksLayout } from './AnchorLinksLayout';

const { Section } = AnchorLinksLayout;

const HOURS = [
  { type: 'text', label: 'This week', value: '31:15' },
  { type: 'text', label: 'Last week', value: '40:00' },
  { type: 'text', label: 'Overtime', value: '1:45' },
] as const;

/** Tiles in columns, if the window is at least 1680 px wide. The user can resize each tile. */
export function Tiles() {
  // The number of rows comes from the title's length: Pay gets 3 - 2 = 1, Hours gets 3, and
  // Schedule asks for 6 but gets the 3 there are.
  return (
    <AnchorLinksLayout isMultiColumnLayout isResizable isAllowedOwnScroll={false}>
      {['Hours', 'Time off', 'Note', 'Schedule', 'Pay'].map((title) => (
        <Section key={title} name={title} title={title}>
          {title === 'Note' ? (
            <LayoutColumns isForm>
              <TextInputControl name="note" label="Your note" />
            </LayoutColumns>
          ) : (
            <OneColumnLayout values={HOURS.slice(0, title.length - 2)} isLabelFixedWidth />
          )}
        </Section>
      ))}
    </AnchorLinksLayout>
  );
}
