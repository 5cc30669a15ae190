/** The live connection to a thermostat, and the commands that go over it. */
import { setTimeout } from 'node:timers/promises';
import { addSwitches } from '../control.ts';
import type { Equipment } from '../data/equipment/state.ts';
import { equipmentSubject, refusal } from '../equipmentSubject.ts';

const switches = addSwitches({
  /** In milliseconds, like the next. */
  activationTakes: 3000,
  connectionLasts: 900_000,
  /** What becomes of the commands that end a test and the connection: they are "heard", "refused" or "unanswered". */
  endings: 'heard',
});

function report(equipment: Equipment) {
  equipment.asked = { at: Date.now(), times: equipment.asked.times + 1 };
}

const unheard: Record<string, () => unknown> = {
  refused: () => refusal('Unacknowledged'),
  unanswered: () => new Promise(() => {}),
};

/** The equipment runs on when the connection ends: nobody knows of a real one that stops then. */
const endings: Record<string, (equipment: Equipment) => unknown> = {
  exitCurrentTest: (equipment) => {
    equipment.test = undefined;
  },
  DisconnectCommand: (equipment) => {
    equipment.liveUntil = 0;
  },
};

const commands: Record<string, (equipment: Equipment) => unknown> = {
  RequestThermostatDataCommand: report,
  startLearningCommand: ({ system }) => {
    system.products.push(...(system.unlearned ?? []));
    system.unlearned = [];
  },
};

export const { schema, resolvers } = equipmentSubject({
  types: `
    type ResponseEntry { id: String name: String value: String description: String }
    type MutationResponse { message: String code: Int data: [ResponseEntry] }
    input CommandInput { command: String! }
  `,
  changes: {
    activateEcobeeControlBySerialNo: {
      opensConnection: true,
      change: async (equipment) => {
        await setTimeout(switches.activationTakes);
        equipment.liveUntil = Date.now() + switches.connectionLasts;
      },
    },
    activateMQTTControlBySerialNo: { change: report },
    publishCommand: {
      with: 'data: CommandInput!',
      change: (equipment, { data }) => {
        const name = String(data.command);
        const command = commands[name] ?? unheard[switches.endings] ?? endings[name];
        return command ? command(equipment) : refusal('Unknown command');
      },
    },
  },
});
