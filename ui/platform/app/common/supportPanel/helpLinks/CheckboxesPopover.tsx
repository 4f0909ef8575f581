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
  /** The ids of those that are ticked. */
  values: ReadonlySet<string>;
  onChange: (values: ReadonlySet<string>) => void;
}

/** A button that opens a list to tick off. */
export const CheckboxesPopover = ({
  options,
  values,
  onChange,
  ariaLabel,
  ...button
}: CheckboxesPopoverProps) => (
  // Its name has in it what it shows.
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
