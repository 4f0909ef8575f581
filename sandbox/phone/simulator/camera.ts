/*
 * Simulates the camera by drawing a picture on a canvas, once the user has granted the permission.
 */
import type { Camera } from '../../../ui/platform/core/shell/ShellBridge';
import { permissions } from './permissions';

/** What the plugin reports when the app may not use the camera. */
const ACCESS_DENIED = 20;

export const camera: Camera = {
  async takePicture() {
    // Rejects with the bare number, not an Error, for any answer but "granted".
    if ((await permissions.request('camera')) !== 'granted') throw ACCESS_DENIED;
    return drawPicture();
  },
  cleanUp: async () => 'OK',
};

function drawPicture() {
  const canvas = document.createElement('canvas');
  canvas.width = 640;
  canvas.height = 480;
  const context = canvas.getContext('2d');
  if (context) {
    const sky = context.createLinearGradient(0, 0, 0, canvas.height);
    sky.addColorStop(0, '#8fc7d6');
    sky.addColorStop(1, '#f3e3c8');
    context.fillStyle = sky;
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.fillStyle = '#16252b';
    context.font = '600 32px system-ui';
    // The time of day tells one picture from another. The text's baseline is at 448 of 480 px.
    context.fillText(new Date().toLocaleTimeString(), 32, canvas.height - 32);
  }
  return canvas.toDataURL('image/jpeg');
}
