import { Device } from '../../shell/Device';
import { BiometricsPlugin } from './BiometricsPlugin';

/** Models with face recognition, apart from the iPhones whose model number is above 10: all have it. */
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

/** Goes by the type that the phone has reported, or else by its model. */
export function isFaceIdDevice() {
  if (biometryType) return biometryType === 'face';
  if (!Device.ios) return false;
  return (Device.iphoneModelMajorVersion ?? 0) > 10 || FACE_ID_MODELS.test(Device.model ?? '');
}

/** The icon's class; nothing on devices without biometrics. */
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
