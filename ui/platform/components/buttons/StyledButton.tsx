import { hasNewLook } from '../../core/user/companyLook';
import { Button } from './Button';
import { Button2 } from './Button2';
import type { Button2Props, ClassicButtonProps } from './ButtonProps';

/** The push button to use on all pages, in the classic or modern look that the company has. */
export function StyledButton({
  noPresetStyles,
  buttonClasses,
  className,
  modifiers,
  ...props
}: ClassicButtonProps & Button2Props) {
  if (!noPresetStyles && hasNewLook()) {
    return <Button2 {...props} modifiers={modifiers} />;
  }
  return (
    <Button
      {...props}
      noPresetStyles={noPresetStyles}
      buttonClasses={buttonClasses}
      className={className}
    />
  );
}
