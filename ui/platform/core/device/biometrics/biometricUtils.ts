import { Device } from '../../shell/Device';
import { BiometricsPlugin } from './BiometricsPlugin';

/** Face recognition in models whose number alone doesn't tell it. */
const FACE_ID_MODELS = /^(iphone10,[36]|ipad(8,\d+|13,([4-9]|1[01])|1[46],[3-6]))$/;

let biometryType = '';

/** Asks the phone, so that `isFaceIdDevice` knows. */
export async function readBiometryType() {
  try {
    biometryType = await BiometricsPlugin.getBiometryType();
  } catch (error) {
    console.warn('The phone doesn’t tell its biometry type', error);
  }
}

/** By the phone's own word, or by its model as long as it says nothing. */
export function isFaceIdDevice() {
  if (biometryType) return biometryType === 'face';
  if (!Device.ios) return false;
  return (Device.iphoneModelMajorVersion ?? 0) > 10 || FACE_ID_MODELS.test(Device.model ?? '');
}

/** Nothing where there are no biometrics. */
export function getBiometricIconClass() {
  if (Device.droid) return 'icon-touch-id-android';
  if (!Device.ios) return undefined;
  return isFaceIdDevice() ? 'icon-face-id-ios' : 'icon-touch-id-ios';
}

/** Reads a text as JSON; what is none comes back unchanged. */
export function parseJsonSafe(value: unknown): unknown {
  if (typeof value !== 'string' || !value) return value;
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
}
