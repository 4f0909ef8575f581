import { sendRequest } from '../http/transport';

const PROBE_TIMEOUT = 7500;
const PROBE_PERIOD = 15_000;

interface HealthAnswer {
  healthy?: boolean;
}

/** Checks whether the service responds at a company's site. */
export class HealthMonitorClass {
  private probe?: Promise<HealthAnswer>;
  private timer?: ReturnType<typeof setInterval>;
  private monitoring?: Promise<void>;

  /** Rejects unless the company's site reports itself healthy. Calls during a check share its result. */
  check(address = location.href) {
    if (this.probe) return this.probe;
    const probe = sendProbe(address).finally(() => {
      if (this.probe === probe) this.probe = undefined;
    });
    this.probe = probe;
    return probe;
  }

  /** Checks the company's site again and again; fulfils when it is healthy, never after a `reset`. */
  monitor(address = location.href) {
    this.monitoring ??= new Promise((resolve) => {
      const timer = setInterval(async () => {
        try {
          await this.check(address);
        } catch (error) {
          console.warn(error);
          return;
        }
        if (this.timer !== timer) return;
        this.reset();
        resolve();
      }, PROBE_PERIOD);
      this.timer = timer;
    });
    return this.monitoring;
  }

  /** Ends monitoring. The next check sends a new request, as the old one may be about another network. */
  reset() {
    clearInterval(this.timer);
    this.timer = undefined;
    this.monitoring = undefined;
    this.probe = undefined;
  }
}

async function sendProbe(address: string) {
  const { promise } = sendRequest<HealthAnswer | null>({
    url: `${getSite(address)}/ta/rest/v1/health`,
    timeout: PROBE_TIMEOUT,
    responseType: 'json',
    cache: false,
  });
  const answer = await promise.catch(() => undefined);
  if (answer?.data?.healthy !== true) throw new Error('Server is not available');
  return answer.data;
}

/** The scheme and host of an address, such as "https://acme.example". */
function getSite(address: string) {
  const end = address.indexOf('/', 8);
  return end < 0 ? address : address.slice(0, end);
}

export const HealthMonitor = new HealthMonitorClass();
