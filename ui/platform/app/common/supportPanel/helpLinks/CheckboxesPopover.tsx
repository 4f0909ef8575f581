import { Popover, type PopoverProps } from '../../../../components/popovers/Popover';
import { CheckBox } from '../../../../components/selection/CheckBox';
import { joinLabel } from '../../../../core/text/punctuation';
import { HelpLinksUtils } from './HelpLinksUtils';
import type { HelpCategory } from './helpCategories';
import './CheckboxesPopover.css';

interface CheckboxesPopoverProps
  extends Pick<PopoverProps, 'ariaLabel' | 'iconName' | 'iconClasses' | 'buttonClasses'> {
  label?: string | number;
  options: readonly HelpCategory[];
  /** The ids of the options whose checkboxes are selected. */
  values: ReadonlySet<string>;
  onChange: (values: ReadonlySet<string>) => void;
}

/** A button that opens a popover with a list of checkboxes. */
export const CheckboxesPopover = ({
  options,
  values,
  onChange,
  ariaLabel,
  ...button
}: CheckboxesPopoverProps) => (
  // The accessible name contains the visible label, by which speech control finds the button.
  <Popover {...button} ariaLabel={joinLabel(ariaLabel, button.label)}>
    <div className="c-checkboxes-popover">
      {options.map(({ id, label }) => (
        <CheckBox
          key={id}
          label={label}
          modifiers="m-option"
          checked={values.has(id)}
          onChange={() => onChange(HelpLinksUtils.updateSelectedItems(values, id))}
        />
      ))}
    </div>
  </Popover>
);
