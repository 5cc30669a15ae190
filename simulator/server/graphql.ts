/** The connected-systems GraphQL server: one schema, put together from its subjects. */
import { buildSchema, graphql, parse } from 'graphql';
import { faultForOperation } from './control.ts';
import { type Route, type SimRequest, status } from './http.ts';
import { userOf } from './tokens.ts';

export type GraphQlContext = { request: SimRequest };
export type GraphQlSubject = {
  /** Types in schema language; queries and mutations as `extend type Query { … }`. */
  schema: string;
  /** One function for each query and mutation: (arguments, context) → answer. */
  resolvers: Record<string, (args: never, context: GraphQlContext) => unknown>;
  /** The queries and mutations that answer without a signed-in user, too. */
  forGuests?: readonly string[];
};

const base = 'type Query { serverTime: String }\ntype Mutation { noChange: Boolean }\n';

/** What a document asks for: the names on its first level. */
export const askedIn = (document: string) =>
  parse(document).definitions.flatMap((definition) =>
    definition.kind === 'OperationDefinition'
      ? definition.selectionSet.selections.map((field) => (field.kind === 'Field' ? field.name.value : ''))
      : [],
  );

/** The gateway's checks, before any query is answered. */
function refusal(request: SimRequest, isForGuests: boolean) {
  const { headers } = request;
  if (!userOf(request) && !isForGuests) return status(401, { message: 'Unauthorized' });
  if (!headers['x-api-key']) return status(403, { message: 'Forbidden' });
  if (!headers.audience) return status(400, { message: 'Missing audience' });
  return undefined;
}

export function graphqlRoutes(subjects: GraphQlSubject[]): Route[] {
  const schema = buildSchema(base + subjects.map((subject) => subject.schema).join('\n'));
  const rootValue = Object.assign(
    { serverTime: () => new Date().toISOString() },
    ...subjects.map((subject) => subject.resolvers),
  );
  const forGuests = subjects.flatMap((subject) => subject.forGuests ?? []);
  return [
    {
      method: 'POST',
      path: '/graphql',
      answer: async (request) => {
        const { query, variables, operationName } = (request.json ?? {}) as {
          query: string;
          variables?: Record<string, unknown>;
          operationName?: string;
        };
        const asked = askedIn(query);
        const refused = refusal(
          request,
          asked.every((name) => forGuests.includes(name)),
        );
        if (refused) return refused;
        if (query.includes('__typename')) return status(400, { message: 'Introspection is off' });
        const { command } = (variables?.data ?? {}) as { command?: string };
        const fault = faultForOperation(asked[0] ?? '', [...asked, operationName, command]);
        if (fault && !fault.isCarriedOut) return fault;
        const json = await graphql({
          schema,
          source: query,
          rootValue,
          contextValue: { request },
          variableValues: variables,
          operationName,
        });
        return fault ?? { json };
      },
    },
  ];
}
