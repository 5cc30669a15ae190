import { gql, type TypedDocumentNode } from '@apollo/client';

type DealerAnswer = { queryDealerById: { data: { id: string; ecobeePin: string } | null } | null };

export const queryDealerById: TypedDocumentNode<DealerAnswer, { id: string }> = gql`
  query queryDealerById($id: String!) {
    queryDealerById(id: $id) {
      data {
        id
        ecobeePin
      }
    }
  }
`;
