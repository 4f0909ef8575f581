/*
 * Draws a list of sections whose state belongs to the parent. Each section arrives with its own
 * `isExpanded`, and a click on the toggle only reports the opposite value through
 * `onToggleExpandCollapse`, so keeping one section expanded is up to the parent. The head with its
 * marks is always drawn, the body only while the section is expanded.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useId, useLayoutEffect, useRef } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { ErrorInlineAlert } from '../../../components/messages/InlineAlert';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import type { CustomColumnError } from './customColumnsState';
import './texts';
import './Accordion.css';

export interface AccordionSection {
  /**
   * Serves as the React key and identifies the section in `onToggleExpandCollapse`, so it has to
   * be unique.
   */
  name: string;
  label: ReactNode;
  isExpanded: boolean;
  isDirty: boolean;
  /**
   * Controls the alert in the head, separately from `errors`: `CustomColumnValidator` can report
   * an error with an empty list.
   */
  isError: boolean;
  /**
   * The body uses `field` as the React key, so there can be one error per field at most.
   */
  errors: readonly CustomColumnError[];
  toolbar: ReactNode;
  /**
   * Unmounted on collapse, which loses any state held inside it; values to keep belong in the
   * parent.
   */
  content: ReactNode;
}

interface AccordionProps {
  sections: readonly AccordionSection[];
  onToggleExpandCollapse: (change: { name: string; isExpanded: boolean }) => void;
}

/** Sections of which one is expanded. A single section can't be collapsed. */
export const Accordion = ({ sections, onToggleExpandCollapse }: AccordionProps) => (
  <ul className="c-report-accordion">
    {sections.map((section) => (
      <AccordionItem
        key={section.name}
        {...section}
        isFoldable={sections.length > 1}
        onToggle={() =>
          onToggleExpandCollapse({ name: section.name, isExpanded: !section.isExpanded })
        }
      />
    ))}
  </ul>
);

interface AccordionItemProps extends AccordionSection {
  isFoldable: boolean;
  onToggle: () => void;
}

function AccordionItem({ content, ...section }: AccordionItemProps) {
  const { isExpanded, errors } = section;
  const item = useRef<HTMLLIElement>(null);
  // Runs once the body is in the DOM, so its height counts. With 'nearest', a section that is
  // already in full view doesn't move, and later edits don't scroll because only `isExpanded`
  // triggers this.
  useLayoutEffect(() => {
    if (isExpanded) item.current?.scrollIntoView({ block: 'nearest' });
  }, [isExpanded]);
  return (
    <li ref={item} className="c-report-accordion__item">
      <AccordionHeader {...section} />
      {isExpanded && (
        <div className="c-report-accordion__item-body">
          {errors.length > 0 && (
            <InlineMessages>
              {errors.map(({ field, message }) => (
                <InlineMessages.Error key={field}>{message}</InlineMessages.Error>
              ))}
            </InlineMessages>
          )}
          {content}
        </div>
      )}
    </li>
  );
}

function AccordionHeader({
  label,
  isExpanded,
  isDirty,
  isError,
  errors,
  toolbar,
  isFoldable,
  onToggle,
}: Omit<AccordionItemProps, 'content'>) {
  // Links the toggle to the heading, since its own label says only expand or collapse and is the
  // same in each section.
  const titleId = useId();
  return (
    <div className="c-report-accordion__item-head">
      {isFoldable && (
        <IconButton
          iconName={isExpanded ? 'icon-show' : 'icon-link-arrow'}
          buttonClasses="c-report-accordion__toggle"
          aria-label={localize(isExpanded ? 'core.collapse' : 'core.expand')}
          aria-describedby={titleId}
          aria-expanded={isExpanded}
          onClick={onToggle}
        />
      )}
      <h3 id={titleId}>{label}</h3>
      {isDirty && (
        <span
          className="c-report-accordion__dirty"
          role="img"
          title={localize('core.unsavedChanges')}
        />
      )}
      {isError && <ErrorInlineAlert title={errors.map(({ message }) => message).join(' ')} />}
      <div className="c-report-accordion__item-head-btns">{toolbar}</div>
    </div>
  );
}
