import type { ComponentProps } from 'react';
import { EyeIconButton } from '../../buttons/EyeIconButton';
import { CustomIconBuilder, ICON_TYPE } from './iconBuilders';

/** Adds a button that shows and hides the field's value to the field's icons. */
export const buildEyeIcon = (componentProps: ComponentProps<typeof EyeIconButton>) =>
  new CustomIconBuilder()
    .setId('eyeIconButton')
    .setType(ICON_TYPE.BUTTON)
    .setComponent(EyeIconButton)
    .setComponentProps({ isInsideFormControl: true, ...componentProps })
    .setIsInReadonlyVisible(true)
    .setIsInReadonlyClickable(true)
    .build();
