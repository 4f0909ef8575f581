import type { Server } from 'node:http';
import { setTime } from './clock';
import { createData, type Data } from './createData';
import { Faults } from './faults';
import { Jobs } from './jobs';
import { RequestLog } from './requestLog';
import { Sessions } from './sessions';
import { Sockets } from './sockets';

/** The running service: its data, jobs, sessions and sockets, and the faults that tests switch on. */
export class Service {
  data: Data = createData();
  readonly faults = new Faults();
  readonly log = new RequestLog();
  readonly sockets = new Sockets(this.log, this.faults);
  readonly sessions = new Sessions(this.sockets.closeSession);
  readonly jobs = new Jobs((topic, status) => this.sockets.publish(topic, status));

  constructor(server: Server) {
    this.sockets.listen(server, this.sessions);
  }

  /** Resets everything to its initial state. Users stay signed in. */
  reset() {
    this.jobs.stopAll();
    this.data = createData();
    this.faults.clear();
    this.log.clear();
    setTime();
  }
}
