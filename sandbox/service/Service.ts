import type { Server } from 'node:http';
import { AgentTalks } from './agents/AgentTalks';
import { setTime } from './clock';
import { createData, type Data } from './data/createData';
import { Desk } from './desk/Desk';
import { Faults } from './faults';
import { Jobs } from './jobs';
import { startSchedules } from './reports/schedules/runSchedules';
import { RequestLog } from './requestLog';
import { Sessions } from './sessions';
import { Sockets } from './sockets';

/** The running service: its data, and all that goes on in it. */
export class Service {
  data: Data = createData();
  readonly faults = new Faults();
  readonly log = new RequestLog();
  readonly sockets = new Sockets(this.log, this.faults);
  readonly sessions = new Sessions(this.sockets.closeSession);
  readonly jobs = new Jobs((topic, status) => this.sockets.publish(topic, status));

  readonly talks = new AgentTalks((account_id, event) =>
    this.sockets.publish(`/users/${account_id}/ai/events`, event),
  );

  readonly desk = new Desk();

  constructor(server: Server) {
    this.desk.listen(server);
    this.sockets.listen(server, this.sessions);
    startSchedules(this, server);
  }

  /** Everything as at the start, but whoever is signed in stays so. */
  reset() {
    this.jobs.stopAll();
    this.talks.stopAll();
    this.desk.reset();
    this.data = createData();
    this.faults.clear();
    this.log.clear();
    setTime();
  }
}
