/** The connected-systems GraphQL server: one schema, put together from its subjects. */
import { buildSchema, graphql } from 'graphql';
import { type Route, type SimRequest, status } from './http.ts';
import { userOf } from './tokens.ts';

export type GraphQlContext = { request: SimRequest };
export type GraphQlSubject = {
  /** Types in schema language; queries and mutations as `extend type Query { … }`. */
  schema: string;
  /** One function for each query and mutation: (arguments, context) → answer. */
  resolvers: Record<string, (args: never, context: GraphQlContext) => unknown>;
};

const base = 'type Query { serverTime: String }\ntype Mutation { noChange: Boolean }\n';

/** The gateway's checks, before any query is looked at. */
function refusal(request: SimRequest) {
  const { headers } = request;
  if (!userOf(request)) return status(401, { message: 'Unauthorized' });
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
  return [
    {
      method: 'POST',
      path: '/graphql',
      answer: async (request) => {
        const refused = refusal(request);
        if (refused) return refused;
        const { query, variables, operationName } = (request.json ?? {}) as {
          query: string;
          variables?: Record<string, unknown>;
          operationName?: string;
        };
        if (query.includes('__typename')) return status(400, { message: 'Introspection is off' });
        return {
          json: await graphql({
            schema,
            source: query,
            rootValue,
            contextValue: { request },
            variableValues: variables,
            operationName,
          }),
        };
      },
    },
  ];
}
