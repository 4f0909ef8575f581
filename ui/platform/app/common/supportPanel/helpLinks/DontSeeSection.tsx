/*
 * Renders a row of toggle buttons, one for each help category, below a localized heading. It keeps
 * no state: a click passes a new selection to `onChange`, and the buttons change only when the
 * parent hands back new `values`.
 */
import { localize } from '@tovu/i18n';
import { Icon } from '../../../../components/icons/Icon';
import { classNames } from '../../../../core/dom/domUtils';
import { COLON } from '../../../../core/text/punctuation';
import { HelpLinksUtils } from './HelpLinksUtils';
import type { HelpCategory } from './helpCategories';
import './HelpLinksAction.css';
import './texts';

interface DontSeeSectionProps {
  options: readonly HelpCategory[];
  /** The ids of those that are searched. */
  values: ReadonlySet<string>;
  /**
   * Receives the whole new selection, not just the id that was clicked.
   */
  onChange: (values: ReadonlySet<string>) => void;
}

/** Below the results: where else one may search. */
export const DontSeeSection = ({ options, values, onChange }: DontSeeSectionProps) => (
  <div className="c-dont-see-section">
    <p>{localize('core.helpfulLinks.dontSeeSectionTitle')}</p>
    <div className="c-helplinks__actions">
      {options.map(({ id, label }) => {
        // The look depends on the id alone, while `label` gives the tooltip and the second half of
        // the accessible name.
        const { pillLabel, pillIcon, pillClass } = HelpLinksUtils.convertItemToPill({ id });
        const isSelected = values.has(id);
        return (
          <button
            key={id}
            type="button"
            className={classNames('c-action-item', pillClass, isSelected && 'm-selected')}
            aria-pressed={isSelected}
            // Several may have the same group.
            aria-label={`${pillLabel}${COLON} ${label}`}
            title={label}
            onClick={() => onChange(HelpLinksUtils.updateSelectedItems(values, id))}
          >
            {pillLabel}
            {pillIcon && <Icon icon={`icon-${pillIcon}`} />}
          </button>
        );
      })}
    </div>
  </div>
);
