import { Device } from '../../core/shell/Device';

/** Heights of a text editor in pixels. */
export const EDITOR_HEIGHT = { SMALL: 300, LONG: 400 } as const;

export function getEditorHeight(customizeHeight?: number) {
  if (Device.mobile) return EDITOR_HEIGHT.LONG;
  return customizeHeight || EDITOR_HEIGHT.SMALL;
}
