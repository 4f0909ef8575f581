/*
 * Shows the custom columns as accordion sections, each with a title, a delete button and an
 * editor. It keeps no state: expanding, editing and deleting go to the parent's callbacks with the
 * column's name, and the parent passes new items back. The remaining props are handed on to the
 * editors as they are.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../../components/buttons/IconButton';
import { withColon } from '../../../core/text/punctuation';
import { Accordion } from './Accordion';
import type { CustomColumnAttributes, CustomColumnEditorItem } from './customColumnsState';
import { type SharedEditorProps, SingleCustomColumnEditor } from './SingleCustomColumnEditor';
import './texts';

interface CustomColumnsListProps extends SharedEditorProps {
  customColumns: readonly CustomColumnEditorItem[];
  /**
   * Whether to show errors that aren't marked `showImmediately` too.
   */
  displayErrors: boolean;
  onToggleExpandCollapse: (change: { name: string; isExpanded: boolean }) => void;
  onUpdateCustomColumn: (name: string, changes: Partial<CustomColumnAttributes>) => void;
  onDeleteCustomColumn: (name: string) => void;
}

/** The custom columns, of which at most one is expanded. */
export function CustomColumnsList({
  customColumns,
  displayErrors,
  onToggleExpandCollapse,
  onUpdateCustomColumn,
  onDeleteCustomColumn,
  ...editor
}: CustomColumnsListProps) {
  return (
    <Accordion
      onToggleExpandCollapse={onToggleExpandCollapse}
      sections={customColumns.map((item) => {
        // The template can't be deleted, and its section isn't marked as wrong even if it has
        // errors.
        const { name, label, isTemplate, isExpanded, isDirty, attributes } = item;
        // The section gets the filtered errors, while the editor gets all of `item.errors` and
        // decides per field what to show.
        const errors = item.errors.filter(
          ({ showImmediately }) => displayErrors || showImmediately,
        );
        // The delete button needs a name for its spoken label even if the column has none yet, so
        // both use this substitute.
        const title = label || localize('core.undefined');
        return {
          name,
          isExpanded,
          isDirty,
          errors,
          isError: !isTemplate && errors.length > 0,
          label: (
            <span className="c-custom-columns-list__section-title">
              {withColon(localize('reports.customColumn'))}{' '}
              {label || <span className="c-custom-columns-list__undefined-param">{title}</span>}
            </span>
          ),
          toolbar: (
            <IconButton
              iconName="icon-delete"
              ariaLabel={localize('reports.deleteNamedCustomColumn', [title])}
              trackingId="526aa9c8-788f-489d-8714-e3ecbc52e074"
              isDisabled={isTemplate}
              onClick={({ currentTarget }) => {
                // Focuses the dialog, since the clicked button disappears with the deleted column.
                currentTarget.closest<HTMLElement>('[role="dialog"]')?.focus();
                // Deleting comes after the focus has moved, because `closest` can't find the
                // dialog from a button that was already removed.
                onDeleteCustomColumn(name);
              }}
            />
          ),
          content: (
            <SingleCustomColumnEditor
              {...editor}
              attributes={attributes}
              errors={item.errors}
              displayErrors={displayErrors && !isTemplate}
              onChange={(changes) => onUpdateCustomColumn(name, changes)}
            />
          ),
        };
      })}
    />
  );
}
