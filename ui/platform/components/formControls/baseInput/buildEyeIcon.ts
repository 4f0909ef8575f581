import type { ComponentProps } from 'react';
import { EyeIconButton } from '../../buttons/EyeIconButton';
import { CustomIconBuilder, ICON_TYPE } from './iconBuilders';

/** Adds to a field's icons a button that shows and hides the field's value. */
export const buildEyeIcon = (componentProps: ComponentProps<typeof EyeIconButton>) =>
  new CustomIconBuilder()
    .setId('eyeIconButton')
    .setType(ICON_TYPE.BUTTON)
    .setComponent(EyeIconButton)
    .setComponentProps({ isInsideFormControl: true, ...componentProps })
    .setIsInReadonlyVisible(true)
    .setIsInReadonlyClickable(true)
    .build();
