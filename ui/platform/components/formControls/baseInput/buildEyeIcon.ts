import type { ComponentProps } from 'react';
import { EyeIconButton } from '../../buttons/EyeIconButton';
import { CustomIconBuilder, ICON_TYPE } from './iconBuilders';

/** Among the icons of a field, what shows and hides its value. */
export const buildEyeIcon = (componentProps: ComponentProps<typeof EyeIconButton>) =>
  new CustomIconBuilder()
    .setId('eyeIconButton')
    .setType(ICON_TYPE.BUTTON)
    .setComponent(EyeIconButton)
    .setComponentProps({ isInsideFormControl: true, ...componentProps })
    .setIsInReadonlyVisible(true)
    .setIsInReadonlyClickable(true)
    .build();
