/*
 * Renders a personnel record as five named sections below an info message. The sections differ in
 * their props: one is required, one brings a button and a tag, one has errors, one has warnings,
 * and the last holds a spinner in place of content. The message isn't a section, so the layout
 * puts it above them.
 */
import { StyledButton } from '../buttons/StyledButton';
import { Spinner } from '../display/Spinner';
import { Tag } from '../display/Tag';
import { FormControl } from '../formControls/control/FormControl';
import { TextInputControl } from '../formControls/inputs/TextInputControl';
import { OneColumnLayout } from '../landing/OneColumnLayout';
import { LayoutColumns } from '../layout/LayoutColumns';
import { InlineMessages } from '../messages/InlineMessages';
import { AnchorLinksLayout } from './AnchorLinksLayout';

const { Section } = AnchorLinksLayout;

const JOB = [
  { type: 'text', label: 'Job', value: 'Warehouse supervisor' },
  { type: 'text', label: 'Manager', value: 'Ioana Pătrașcu' },
  { type: 'text', label: 'Hired', value: 'March 3, 2019' },
] as const;

/** Sections on a page that scrolls as a whole. */
export function Record() {
  // No accordion, single-section or multi-column prop is set, so useSections keeps all five
  // sections expanded in one column. In windows up to 639 px wide, they become collapsible, and
  // just the first starts expanded.
  return (
    <AnchorLinksLayout isAllowedOwnScroll={false}>
      <InlineMessages>
        <InlineMessages.Info>Amélie’s changes wait for approval.</InlineMessages.Info>
      </InlineMessages>
      <Section title="Personal data" name="personal" isRequired>
        <FormControl>
          <LayoutColumns isForm>
            <TextInputControl name="first" label="First name" value="Amélie" required />
            <TextInputControl name="last" label="Last name" value="Dubois-O’Neill" required />
          </LayoutColumns>
        </FormControl>
      </Section>
      <Section
        title="Job"
        name="job"
        control={<StyledButton label="Change" />}
        titleCustomContent={<Tag label="Since May" modifiers="m-lime-lighter" />}
      >
        <OneColumnLayout values={JOB} isLabelFixedWidth />
      </Section>
      <Section title="Bank accounts" name="bank" hasErrors>
        The account number is too short.
      </Section>
      <Section title="Emergency contacts" name="emergency" hasWarnings>
        Nobody can be called at night.
      </Section>
      <Section title="Documents" name="documents">
        <Spinner />
      </Section>
    </AnchorLinksLayout>
  );
}
