import { ApolloClient, ApolloLink, HttpLink, InMemoryCache, ServerError } from '@apollo/client';
import { SetContextLink } from '@apollo/client/link/context';
import type { DocumentNode } from 'graphql';
import { map, tap, timeout } from 'rxjs';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { expireIdToken, getIdToken } from '../tokens/idToken';

/** The server refuses `__typename`, so documents go out as they are written. */
class PlainCache extends InMemoryCache {
  override transformDocument(document: DocumentNode) {
    return document;
  }
}

const longestWait = 90_000;

/** Several dialogs have no button while they wait, so every request comes to an end. */
const endInTime = new ApolloLink((operation, forward) => forward(operation).pipe(timeout(longestWait)));

/** Lists come with empty entries. They are taken out here, so that no screen has to look for them. */
function withoutEmptyEntries<Answer>(answer: Answer): Answer {
  if (Array.isArray(answer)) return answer.filter((entry) => entry !== null).map(withoutEmptyEntries) as Answer;
  if (typeof answer === 'object') for (const name in answer) answer[name] = withoutEmptyEntries(answer[name]);
  return answer;
}

const tidyLists = new ApolloLink((operation, forward) => forward(operation).pipe(map(withoutEmptyEntries)));

const noticeRefusal = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    tap({ error: (error) => ServerError.is(error) && error.statusCode === 401 && expireIdToken() }),
  ),
);

const identify = new SetContextLink(async ({ headers }) => {
  const idToken = await getIdToken();
  return {
    headers: {
      ...headers,
      authorization: idToken ? `Bearer ${idToken}` : '',
      'x-api-key': buildConfiguration.X_API_KEY ?? '',
      audience: buildConfiguration.AUDIENCE ?? '',
    },
  };
});

/**
 * The one way to the connected-systems service. Each caller chooses its fetch policy and handles its errors, and gets a
 * request of his own: one that joined another would wait with it, however long the server has been back.
 */
export const graphqlClient = new ApolloClient({
  link: ApolloLink.from([
    endInTime,
    tidyLists,
    noticeRefusal,
    identify,
    new HttpLink({ uri: buildConfiguration.ORBIS ?? '' }),
  ]),
  cache: new PlainCache(),
  queryDeduplication: false,
  devtools: { enabled: false },
});
