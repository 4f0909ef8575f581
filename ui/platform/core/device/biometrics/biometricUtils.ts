import { Device } from '../../shell/Device';
import { BiometricsPlugin } from './BiometricsPlugin';

/** Phones and tablets with face recognition. Of iPhones, all with a model number above 10 have it, too. */
const FACE_ID_MODELS = /^(iphone10,[36]|ipad(8,\d+|13,([4-9]|1[01])|1[46],[3-6]))$/;

let biometryType = '';

/** Reads the biometry type from the phone, for `isFaceIdDevice`. */
export async function readBiometryType() {
  try {
    biometryType = await BiometricsPlugin.getBiometryType();
  } catch (error) {
    console.warn('The phone doesn’t tell its biometry type', error);
  }
}

/** Whether the device recognizes faces, by the type that it has reported or else by its model. */
export function isFaceIdDevice() {
  if (biometryType) return biometryType === 'face';
  if (!Device.ios) return false;
  return (Device.iphoneModelMajorVersion ?? 0) > 10 || FACE_ID_MODELS.test(Device.model ?? '');
}

/** The class of the icon for a face or a fingerprint; nothing on computers. */
export function getBiometricIconClass() {
  if (Device.droid) return 'icon-touch-id-android';
  if (!Device.ios) return undefined;
  return isFaceIdDevice() ? 'icon-face-id-ios' : 'icon-touch-id-ios';
}

/** Reads a text as JSON; returns the value unchanged when it isn't JSON. */
export function parseJsonSafe(value: unknown): unknown {
  if (typeof value !== 'string' || !value) return value;
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
}
