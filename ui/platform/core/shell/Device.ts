import { decodePiece } from '../text/decodePiece';
import { MOBILE_BREAKPOINT } from '../UiConstants';
import { DeviceInfoService } from './DeviceInfoService';
import type { ShellDevice } from './ShellBridge';

const NOT_KNOWN = 'n/a';

const ROOT_CLASSES = [
  'ie',
  'edge',
  'edgeLow',
  'firefox',
  'chrome',
  'safari',
  'hybrid',
  'brand',
  'droid',
  'droidLow',
  'droidPhone',
  'droidTab',
  'ios',
  'ipad',
  'iphone',
  'wp8',
  'bb10',
] as const;
const BODY_CLASSES = ['touch', 'mobile', 'web', 'retina'] as const;
/** How long a phone may take to resize the page after it was turned, in ms. */
const TURN_TIME = 1000;

const ORIENTATION_CLASSES = ['portrait', 'landscape', 'angle-0', 'angle--90', 'angle-90'];

/** The browser, device and phone app that the client runs in. Only size and device details change. */
export class DeviceClass {
  readonly ua: string;
  readonly np: string;
  readonly touch = 'ontouchstart' in window;
  readonly isMobileScreen = screen.width < MOBILE_BREAKPOINT;

  readonly iphone: boolean;
  readonly ipad: boolean;
  /** Whether the client runs on an iPhone, an iPad or a Mac. */
  readonly ios: boolean;
  readonly firefox: boolean;
  readonly chrome: boolean;
  readonly safari: boolean;
  readonly ie: boolean;
  readonly edge: boolean;
  readonly edgeLow: boolean;
  readonly bb10: boolean;
  readonly wp8: boolean;
  readonly droid: boolean;
  readonly droidVer: number | typeof NOT_KNOWN;
  readonly droidLow: boolean;
  readonly droidPhone: boolean;
  readonly droidTab: boolean;

  /** Whether the page runs inside the client's phone app. */
  readonly hybrid: boolean;
  readonly brand?: string;
  /** The phone app's version; a version without a patch number has NaN for it. */
  readonly appMajorVer: number | typeof NOT_KNOWN;
  readonly appMinorVer: number | typeof NOT_KNOWN;
  readonly appPatchVer: number | typeof NOT_KNOWN;
  /** Whether the page runs in the phone app of the website that can embed the client. */
  readonly zynMobileApp: boolean;
  readonly brisamoApp: boolean;

  readonly mobile: boolean;
  readonly web: boolean;
  readonly desktop: boolean;
  readonly wdpr = window.devicePixelRatio || 2;
  readonly retina: boolean;

  width = 0;
  height = 0;
  orientation: 'portrait' | 'landscape' = 'landscape';

  model?: string;
  iphoneModelMajorVersion?: number;
  iphoneModelMinorVersion?: number;
  deviceInfo?: ShellDevice;

  private readonly userAgent: string;

  constructor({ userAgent, platform }: Pick<Navigator, 'userAgent' | 'platform'> = navigator) {
    this.userAgent = userAgent;
    const ua = userAgent.toLowerCase();
    const np = platform.toLowerCase();
    this.ua = ua;
    this.np = np;

    this.iphone = /iphone|ipod/.test(np);
    this.ipad = np.includes('ipad');
    this.ios = this.ipad || this.iphone || np.includes('mac');
    this.firefox = ua.includes('firefox');
    this.chrome = ua.includes('chrome');
    this.safari = ua.includes('safari') && !this.chrome;
    this.ie = /msie|trident/.test(ua);
    this.edge = ua.includes('edge');
    this.edgeLow = Number(/edge\/(\d+)/.exec(ua)?.[1] ?? Number.NaN) < 16;
    this.bb10 = ua.includes('bb10');
    this.wp8 = ua.includes('iemobile');
    this.droid = ua.includes('android');
    this.droidVer = this.droid
      ? Number.parseFloat(ua.slice(ua.indexOf('android') + 'android '.length))
      : NOT_KNOWN;
    this.droidLow = this.droidVer !== NOT_KNOWN && this.droidVer < 4.4;
    this.droidPhone = this.droid && ua.includes('mobile');
    this.droidTab = this.droid && !ua.includes('mobile');

    this.hybrid = ua.includes('hybrid');
    const brand = /brand\/(\w+)/.exec(ua)?.[1];
    this.brand = brand === 'none' ? undefined : brand;
    const version = /appversion\/(\d+).(\d+).?(\d+)?/.exec(ua);
    this.appMajorVer = version ? Number(version[1]) : NOT_KNOWN;
    this.appMinorVer = version ? Number(version[2]) : NOT_KNOWN;
    this.appPatchVer = version ? Number(version[3]) : NOT_KNOWN;
    this.zynMobileApp = this.isZynMobileApp();
    this.brisamoApp = this.isBrisamoApp();

    // Only phones and tablets have `window.orientation`; `screen.orientation` is on desktops too.
    const hasAngle = window.orientation !== undefined;
    this.mobile = hasAngle || this.hybrid || this.droid || this.iphone;
    this.web = !this.mobile;
    this.desktop = !this.mobile;
    this.retina = this.ios && this.wdpr > 1.5;
    this.measure();
  }

  /** Sets classes for style sheets, follows the window's size, and reads a phone's model from the app. */
  start() {
    const { documentElement, body } = document;
    documentElement.classList.add(...ROOT_CLASSES.filter((name) => this[name]));
    body.classList.add(...BODY_CLASSES.filter((name) => this[name]));
    this.markOrientation();

    if (this.mobile) {
      window.addEventListener('orientationchange', this.followTurn);
    } else {
      window.addEventListener('resize', this.handleResize);
      window.dispatchEvent(new Event('resize'));
    }
    if (this.hybrid) DeviceInfoService.getInfo().then((info) => this.setDeviceInfo(info));
  }

  getBrand() {
    return this.brand;
  }

  isZynMobileApp() {
    return (
      this.findURLParam('isMobileApp') === 'true' ||
      /sarnixmobileapp|isMobileApp/.test(this.userAgent)
    );
  }

  isBrisamoApp() {
    return this.userAgent.includes('Brisamo');
  }

  isForceMobileView() {
    const type = this.findURLParam('deviceType');
    return type === 'phone' || type === 'tablet';
  }

  isMobileView() {
    return this.width < MOBILE_BREAKPOINT;
  }

  isIpadOrMacWithTouchScreen() {
    return this.touch && (this.np.includes('mac') || this.ipad);
  }

  isCssGridSupported() {
    const property = this.ie || this.edgeLow ? 'msGridColumn' : 'grid';
    return typeof Reflect.get(document.createElement('div').style, property) === 'string';
  }

  /** Whether the phone app's version is at least the given one; false in a browser. */
  hasCompatibleVersion(version: string) {
    if (this.appMajorVer === NOT_KNOWN) return false;
    const required = version.split('.').map(Number);
    const actual = [this.appMajorVer, this.appMinorVer, this.appPatchVer];
    for (const [index, part] of actual.entries()) {
      const difference = (Number(part) || 0) - (required[index] ?? 0);
      if (difference !== 0) return difference > 0;
    }
    return true;
  }

  /** A parameter from anywhere in the page's address, the hash included; 0 when it is empty. */
  findURLParam(name: string): string | 0 | undefined {
    const literal = name.replace(/\W/g, '\\$&');
    const value = new RegExp(`[?&]${literal}=([^&#]*)`).exec(window.location.href)?.[1];
    return value === '' ? 0 : value && decodePiece(value);
  }

  private measure() {
    this.width = window.innerWidth || document.documentElement.clientWidth;
    this.height = window.innerHeight || document.documentElement.clientHeight;
    this.orientation = this.height / this.width > 1 ? 'portrait' : 'landscape';
  }

  private markOrientation() {
    document.body.classList.remove(...ORIENTATION_CLASSES);
    document.body.classList.add(this.orientation, `angle-${window.orientation || 0}`);
  }

  /**
   * Many phones report the turn before the window has its new size. Later resizes are ignored, since they
   * mean that the on-screen keyboard has opened.
   */
  private followTurn = () => {
    this.handleResize();
    const signal = AbortSignal.timeout(TURN_TIME);
    window.addEventListener('resize', () => this.handleResize(), { signal });
  };

  private handleResize = () => {
    const previous = this.orientation;
    this.measure();
    if (this.orientation !== previous) this.markOrientation();
  };

  private setDeviceInfo(info: ShellDevice) {
    this.deviceInfo = info;
    this.model = info.model.toLowerCase();
    if (!this.iphone) return;
    const [major, minor] = this.model.replace('iphone', '').split(',').map(Number);
    this.iphoneModelMajorVersion = major;
    this.iphoneModelMinorVersion = minor;
  }
}

export const Device = new DeviceClass();
